import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BottomBar } from '~/core/src/ui/pages/bottom_bar';
import { BackgroundBtn, BorderButton } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';

type Props = {
  /** Tells what is chosen, or how much. */
  label?: string;
  /** The label of the confirm button. */
  action?: string;
  /** Without it the confirm button is disabled. */
  onConfirm: (() => unknown) | undefined;
  onCancel?: () => unknown;
};

/** The bar below a list in which the user chooses something. */
export function AssetSelectorFooter({ label, action = S.confirm, onConfirm, onCancel }: Props) {
  const s = useStyles();
  return (
    <BottomBar>
      <View style={s.row}>
        <Text numberOfLines={2} style={s.label}>
          {label}
        </Text>
        {onCancel ? <BorderButton width={89} text={S.cancel} onPressed={onCancel} /> : null}
        <BackgroundBtn width={89} text={action} onPressed={onConfirm} />
      </View>
    </BottomBar>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  label: { ...text.bodyText2, flex: 1 },
}));
