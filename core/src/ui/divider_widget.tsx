import { StyleSheet, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';

/** A line between two things, as thin as the screen can draw it. */
export function DividerWidget() {
  const s = useStyles();
  return (
    <View style={s.place}>
      <View style={s.line} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  place: { height: px(1), justifyContent: 'center' },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.itemBorderLineColor },
}));
