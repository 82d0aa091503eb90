import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';

/** A bar at the bottom of a page, for its buttons. */
export function BottomBar({ children }: { children: ReactNode }) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={{ paddingBottom: bottom }}>
      <DividerWidget />
      <View style={s.bar}>{children}</View>
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({ bar: { paddingHorizontal: px(15), paddingVertical: px(10) } }));
