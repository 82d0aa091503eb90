import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BackgroundBtn, BorderButton } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';

type Props = { label: string; onConfirm: () => unknown; onCancel?: () => unknown };

/** Stands below a list to choose from: how much is chosen, and the way on. */
export function AssetSelectorFooter({ label, onConfirm, onCancel }: Props) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[s.bar, { marginBottom: bottom }]}>
      <Text numberOfLines={2} style={s.label}>
        {label}
      </Text>
      {onCancel ? <BorderButton width={89} text="取消" fontWeight="500" borderWidth={1} onPressed={onCancel} /> : null}
      <BackgroundBtn width={89} text="确定" onPressed={onConfirm} />
    </View>
  );
}

const useStyles = makeStyles(({ px, text, colors }) => ({
  bar: {
    minHeight: px(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(18),
    paddingHorizontal: px(18),
    borderTopWidth: px(0.5),
    borderColor: colors.divider,
  },
  label: { ...text.headline3, flex: 1 },
}));
