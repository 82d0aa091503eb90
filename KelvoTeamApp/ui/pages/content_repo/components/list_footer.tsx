import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BackgroundBtn, BorderButton } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';

type Props = {
  /** What is chosen. */
  text?: string;
  /** On the button that goes on with it. */
  action: string;
  onAction: () => unknown;
  onCancel?: () => unknown;
};

/** Stands below a list in which something is chosen. */
export function ListFooter({ text, action, onAction, onCancel }: Props) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[s.foot, { marginBottom: bottom }]}>
      <Text style={s.text}>{text}</Text>
      {onCancel ? <BorderButton text={S.cancel} width={76} onPressed={onCancel} /> : null}
      <BackgroundBtn text={action} width={76} onPressed={onAction} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  foot: {
    minHeight: px(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(18),
    borderTopWidth: 0.5,
    borderColor: colors.divider,
  },
  text: { ...text.bodyText2, flex: 1, color: colors.itemTitleColor },
}));
