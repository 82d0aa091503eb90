import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useInView } from '~/core/src/ui/pages/in_view';
import { BorderButton } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';
import { EmptyWidget } from './empty_widget';
import { useAnnounced } from './use_announced';

type Props = {
  /** Called by 重试. */
  onRetry: () => unknown;
  title?: string;
  text?: string;
  /** Called by 返回, which is only shown with it. */
  onLeave?: (() => void) | undefined;
  /** Design pixels above the picture. */
  top?: number;
};

/** Shown instead of a page, or a part of it, that could not be loaded. */
export function FailedWidget({ onRetry, title, text = S.loadFail, onLeave, top }: Props) {
  const s = useStyles();
  useAnnounced(title ? `${title}，${text}` : text, useInView());
  return (
    <EmptyWidget
      image="home/empty_data_nonet.png"
      top={top}
      text={
        <View role="alert" style={s.column}>
          {title ? <Text style={s.title}>{title}</Text> : null}
          <Text style={s.text}>{text}</Text>
          <View style={s.ways}>
            {onLeave ? <BorderButton text={S.back} width={112} onPressed={onLeave} /> : null}
            <BorderButton text={S.retry} width={112} onPressed={onRetry} />
          </View>
        </View>
      }
    />
  );
}

/** The same in one line, for small places. */
export function FailedLine({ onRetry, text = S.loadFail }: Pick<Props, 'onRetry' | 'text'>) {
  const s = useStyles();
  useAnnounced(text, useInView());
  return (
    <View role="alert" style={s.line}>
      <Text style={s.text}>{text}</Text>
      <BorderButton text={S.retry} width={64} height={28} fontSize={13} onPressed={onRetry} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  column: { alignItems: 'center', gap: px(8), paddingHorizontal: px(24) },
  title: { ...text.headline1, fontWeight: '600' },
  text: { ...text.bodyText3, color: colors.itemSubTitleColor, textAlign: 'center' },
  ways: { flexDirection: 'row', gap: px(12), marginTop: px(12) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(12), padding: px(8) },
}));
