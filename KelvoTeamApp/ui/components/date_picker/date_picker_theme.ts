import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';

/** Sizes of the date pickers. */
export const DateTimePickerTheme = { pickerHeight: 210, titleHeight: 44, itemHeight: 36 };

export const usePickerStyles = makeStyles(
  ({ colors }) => ({ item: { fontSize: 16, color: colors.wheelText } }),
  IN_BARS,
);
