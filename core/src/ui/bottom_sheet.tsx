import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, PanResponder, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AboveKeyboard } from './above_keyboard';
import { Barrier } from './dialog';
import { glide } from './glide';

/** Slides up from the lower edge; a tap above it or a pull down closes it. Opened by `Application.show`. */
export function BottomSheet({ children }: { children: ReactNode }) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  const close = useClose();
  const [{ depth, onLayout, panHandlers, leave }] = useState(() => createSlide(close));
  useEffect(() => () => depth.stopAnimation(), [depth]);
  const dimmed = depth.interpolate({ inputRange: [0, 400], outputRange: [1, 0], extrapolate: 'clamp' });
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: dimmed }]}>
        <Barrier onPress={leave} />
      </Animated.View>
      <AboveKeyboard pointerEvents="box-none" style={s.place}>
        <Animated.View
          {...panHandlers}
          onLayout={onLayout}
          style={[s.sheet, { paddingBottom: bottom, transform: [{ translateY: depth }] }]}
        >
          {children}
        </Animated.View>
      </AboveKeyboard>
    </>
  );
}

/** Moves a sheet. Its depth is how far below its place it is: out of sight until its height is known. */
function createSlide(onGone: () => void) {
  const depth = new Animated.Value(2000);
  let height = 0;
  const moveTo = (place: number, then?: () => void) =>
    glide(depth, place, 220, Easing.out(Easing.cubic)).start(({ finished }) => finished && then?.());
  const leave = () => moveTo(height, onGone);
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: ({ target }, { dx, dy }) => dy > 8 && dy > Math.abs(dx) && !isScrolledDown(target),
    onPanResponderMove: (_, { dy }) => depth.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_, { dy, vy }) => (dy > height / 3 || vy > 0.5 ? leave() : moveTo(0)),
    onPanResponderTerminate: () => moveTo(0),
  });
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const opening = height === 0;
    height = nativeEvent.layout.height;
    if (!opening) return;
    depth.setValue(height);
    moveTo(0);
  };
  return { depth, onLayout, panHandlers, leave };
}

/** A list or wheel inside the sheet first turns back to its top. React Native's elements know their place like a browser's. */
function isScrolledDown(target: unknown) {
  for (let node = target as HTMLElement | null; node; node = node.parentElement) if (node.scrollTop > 0) return true;
  return false;
}

const useStyles = makeStyles(({ colors }) => ({
  place: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    maxHeight: '90%',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
}));
