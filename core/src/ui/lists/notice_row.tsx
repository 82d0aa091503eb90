import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { NetIconAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Text } from '~/core/src/ui/text';

type Props = {
  /** When it was sent, as the page formats it. */
  time: string;
  /** The avatar of the channel that has sent it. */
  avatar: string;
  /** The content of its card. */
  children: ReactNode;
};

/** A notice in an `UpwardList`, drawn like a chat message. */
export function NoticeRow({ time, avatar, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <Text style={s.time}>{time}</Text>
      <View style={s.notice}>
        <NetIconAvatarWidget url={avatar} size={36} />
        <View style={s.card}>{children}</View>
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { gap: px(8), paddingHorizontal: px(12), paddingVertical: px(8) },
  time: { ...text.caption4, color: colors.itemSubTitleColor, textAlign: 'center' },
  notice: { flexDirection: 'row', gap: px(8) },
  card: {
    flex: 1,
    padding: px(12),
    borderWidth: 1,
    borderColor: colors.itemBorderLineColor,
    borderRadius: px(8),
    backgroundColor: colors.surface,
  },
}));
