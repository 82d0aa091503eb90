import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';

/** Sizes of the date pickers. */
export const DateTimePickerTheme = { pickerHeight: 210, titleHeight: 44, itemHeight: 36 };

export const usePickerStyles = makeStyles(
  ({ colors, isDarkMode }) => ({ item: { fontSize: 16, color: isDarkMode ? colors.itemTitleColor : '#000046' } }),
  IN_BARS,
);
