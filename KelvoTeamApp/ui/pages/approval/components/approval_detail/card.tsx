import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';

/** A section of the detail page, with a border. */
export function Card({ style, children }: { style?: ViewStyle; children: ReactNode }) {
  const s = useStyles();
  return <View style={[s.card, style]}>{children}</View>;
}

const useStyles = makeStyles(({ px, colors }) => ({
  card: {
    marginHorizontal: px(12),
    marginBottom: px(12),
    padding: px(14),
    borderWidth: 1,
    borderColor: colors.itemBorderLineColor,
    borderRadius: px(8),
    backgroundColor: colors.surface,
  },
}));
