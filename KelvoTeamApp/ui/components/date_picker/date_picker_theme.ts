import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';

export const usePickerStyles = makeStyles(
  ({ colors }) => ({ item: { fontSize: 16, color: colors.wheelText } }),
  IN_BARS,
);
