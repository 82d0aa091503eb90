import { Image, View } from 'react-native';
import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ApprovalStateTag } from '~/core/src/ui/approval/approval_state_tag';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import { Text } from '~/core/src/ui/text';

type Props = {
  starter: { userAlias: string | null; userAvatar: string | null };
  state: number | null;
};

/** The key is the `ApprovalState`. */
const stamps: Record<number, [light: ImageName, dark: ImageName]> = {
  [ApprovalState.rejected]: ['approval/light/approval_reject_light.png', 'approval/dark/approval_reject_dark.png'],
  [ApprovalState.passed]: ['approval/light/approval_pass_light.png', 'approval/dark/approval_pass_dark.png'],
  [ApprovalState.revoked]: ['approval/light/repeal_approval_light.png', 'approval/dark/repeal_approval_dark.png'],
};

/** Who started the approval, and its state. An approval that has ended has a stamp. */
export function ApprovalHeader({ starter, state }: Props) {
  const s = useStyles();
  const { isDarkMode } = useLook();
  const stamp = stamps[state ?? 0]?.[isDarkMode ? 1 : 0];
  return (
    <View style={s.header}>
      <UserAvatarWidget url={starter.userAvatar} size={48} />
      <View style={s.facts}>
        <Text style={s.alias} numberOfLines={1}>
          {starter.userAlias}
        </Text>
        <ApprovalStateTag state={state} />
      </View>
      {stamp ? <Image source={img(stamp)} style={s.stamp} resizeMode="contain" /> : null}
    </View>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  header: {
    minHeight: px(88),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(16),
  },
  facts: { flex: 1, alignItems: 'flex-start', gap: px(5) },
  alias: { ...text.headline1, fontWeight: '700' },
  stamp: { width: px(76), height: px(76) },
}));
