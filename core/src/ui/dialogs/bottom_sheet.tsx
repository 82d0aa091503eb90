import { type ReactNode, use, useEffect, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, PanResponder, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IsLeaving, LEAVING } from '~/core/src/router/leaving';
import { useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { WHEEL } from '~/core/src/ui/forms/wheel';
import { glide } from '~/core/src/ui/motion/glide';
import { AboveKeyboard } from '~/core/src/ui/pages/above_keyboard';
import { Barrier } from './dialog';

/** A sheet at the lower edge of the screen. A tap above it or a pull down closes it. Open it with `Application.show`. */
export function BottomSheet({ maxHeight = '90%', children }: { maxHeight?: `${number}%`; children: ReactNode }) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  const close = useClose();
  const isLeaving = use(IsLeaving);
  const [{ part, offset, onLayout, panHandlers, show }] = useState(() => createSlide(close));
  useEffect(() => {
    if (isLeaving) show(0);
    return () => part.stopAnimation();
  }, [part, isLeaving, show]);
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: part }]}>
        <Barrier onPress={() => close()} />
      </Animated.View>
      <AboveKeyboard pointerEvents="box-none" style={s.place}>
        <Animated.View
          {...panHandlers}
          onLayout={onLayout}
          style={[s.sheet, { maxHeight, paddingBottom: bottom, transform: [{ translateY: offset }] }]}
        >
          {children}
        </Animated.View>
      </AboveKeyboard>
    </>
  );
}

/** Moves the sheet. `part` is the visible share of it, from 0 to 1. It stays below the screen until its height is known. */
function createSlide(close: () => void) {
  const part = new Animated.Value(0);
  const animatedHeight = new Animated.Value(2000);
  const offset = Animated.multiply(Animated.subtract(1, part), animatedHeight);
  let height = 0;
  const show = (whole: 0 | 1) => glide(part, whole, LEAVING, Easing.out(Easing.cubic)).start();
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: ({ target }, { dx, dy }) => dy > 8 && dy > Math.abs(dx) && !keepsDrag(target),
    onPanResponderMove: (_, { dy }) => part.setValue(Math.min(1, 1 - dy / height)),
    onPanResponderRelease: (_, { dy, vy }) => (dy > height / 3 || vy > 0.5 ? close() : show(1)),
    onPanResponderTerminate: () => show(1),
  });
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const opening = height === 0;
    height = nativeEvent.layout.height;
    animatedHeight.setValue(height);
    if (opening) show(1);
  };
  return { part, offset, onLayout, panHandlers, show };
}

/**
 * Whether a drag belongs to something inside the sheet: to a wheel, or to a list that isn't scrolled to its top. On
 * phones, too, `target` is an element with a parent.
 */
function keepsDrag(target: unknown) {
  for (let node = target as HTMLElement | null; node; node = node.parentElement)
    if (node.scrollTop > 0 || node.id?.startsWith(WHEEL)) return true;
  return false;
}

const useStyles = makeStyles(({ colors }) => ({
  place: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
}));
