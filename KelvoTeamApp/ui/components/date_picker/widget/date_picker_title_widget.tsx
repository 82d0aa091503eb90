import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BackgroundBtn, BorderButton } from '~/core/src/ui/taps/buttons';
import { DateTimePickerTheme } from '../date_picker_theme';

type Props = { onCancel: () => void; onConfirm: () => void };

/** The bar below a picker's wheels. */
export function DatePickerTitleWidget({ onCancel, onConfirm }: Props) {
  const s = useStyles();
  return (
    <View style={s.bar}>
      <BorderButton width={158} height={42} text={S.cancel} fontWeight="500" borderWidth={1} onPressed={onCancel} />
      <BackgroundBtn width={158} height={42} text={S.sure} fontWeight="500" radius={3} onPressed={onConfirm} />
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  bar: {
    minHeight: DateTimePickerTheme.titleHeight,
    paddingHorizontal: px(24),
    paddingBottom: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
}));
