import { StyleSheet, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';

/** A divider, as thin as the screen can draw it. */
export const DividerWidget = () => <View style={useStyles().line} />;

const useStyles = makeStyles(({ px, colors }) => ({
  line: {
    height: StyleSheet.hairlineWidth,
    marginVertical: (px(1) - StyleSheet.hairlineWidth) / 2,
    backgroundColor: colors.itemBorderLineColor,
  },
}));
