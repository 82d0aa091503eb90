import { StyleSheet, View } from 'react-native';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';

/** A line between two things, as thin as the screen can draw it or `thickness` design pixels thick. */
export function DividerWidget({ thickness }: { thickness?: number }) {
  const s = useStyles();
  const { px } = useLook();
  return (
    <View style={s.place}>
      <View style={[s.line, { height: thickness ? px(thickness) : StyleSheet.hairlineWidth }]} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  place: { height: px(1), justifyContent: 'center' },
  line: { backgroundColor: colors.itemBorderLineColor },
}));
