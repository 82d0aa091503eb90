import { useNavigation } from '@react-navigation/native';
import { createContext, createRef, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewProps } from 'react-native';
import { glide } from '~/core/src/ui/motion/glide';
import { useInView } from '~/core/src/ui/pages/in_view';

/** Distance of the button from the screen's edges; half of it is kept from the controls it must not cover. */
const GAP = 16;
/** The button is off the screen when it is moved down by this much. */
const AWAY = 120;
/** Scrolling counts as ended when no scroll event came for so many milliseconds. */
const REST = 200;

type Float = {
  /** A list was scrolled by this distance, positive towards its end; 0 when only its rows have changed. */
  moved: (by: number) => void;
  /** The button must not cover this view until the returned function is called. */
  avoid: (view: View) => () => void;
};
const Floating = createContext<Float | undefined>(undefined);

type Props = {
  /** The button, in the lower right corner above the children. */
  float: ReactNode;
  children: ReactNode;
};

/**
 * Shows a button above lists. It hides while a list scrolls towards its end, and comes back when the list scrolls back or
 * stops, at a place where it covers no view inside `KeepClear`.
 */
export function FloatOver({ float, children }: Props) {
  const { isFocused } = useNavigation();
  const [{ x, y, place, button, lists }] = useState(() => createFloat(isFocused));
  return (
    <View ref={place} collapsable={false} style={styles.place}>
      <Floating value={lists}>{children}</Floating>
      <Animated.View ref={button} style={[styles.float, { transform: [{ translateX: x }, { translateY: y }] }]}>
        {float}
      </Animated.View>
    </View>
  );
}

/** Position and size on the screen. React Native's views have the same method as a browser's elements. */
export const boxOf = (view: View | null) => (view as unknown as HTMLElement | null)?.getBoundingClientRect?.();

function createFloat(isFocused: () => boolean) {
  const place = createRef<View>();
  const button = createRef<View>();
  const [x, y] = [new Animated.Value(0), new Animated.Value(0)];
  const avoided = new Set<View>();
  let target = { x: 0, y: 0 };
  let rest: ReturnType<typeof setTimeout> | undefined;

  function moveTo(next: { x: number; y: number }) {
    if (next.x !== target.x) glide(x, next.x, 200).start();
    if (next.y !== target.y) glide(y, next.y, 200).start();
    target = next;
  }
  /**
   * Moves the button up until it covers no view that must stay clear. When two or more are in the way, for instance one in
   * each row, there is no room between them, and the button moves to their left instead.
   */
  function settle() {
    const [room, own] = [boxOf(place.current), boxOf(button.current)];
    if (!room || !own || !isFocused()) return;
    const [right, lowest] = [room.right - GAP, room.bottom - GAP];
    const boxes = [...avoided]
      .flatMap((view) => boxOf(view) ?? [])
      .filter((box) => box.right > right - own.width && box.left < right)
      .sort((a, b) => b.bottom - a.bottom);
    let bottom = lowest;
    const under = boxes.filter((box) => {
      const isCovered = box.top < bottom && box.bottom > bottom - own.height;
      if (isCovered) bottom = box.top - GAP / 2;
      return isCovered;
    });
    if (under.length < 2) moveTo({ x: 0, y: bottom - lowest });
    else moveTo({ x: Math.min(...under.map(({ left }) => left)) - GAP / 2 - right, y: 0 });
  }
  function moved(by: number) {
    if (by > 0) moveTo({ ...target, y: AWAY });
    else if (by < 0 && target.y > 0) moveTo({ ...target, y: 0 });
    clearTimeout(rest);
    rest = setTimeout(settle, REST);
  }
  function avoid(view: View) {
    avoided.add(view);
    moved(0);
    return () => {
      avoided.delete(view);
      moved(0);
    };
  }
  return { x, y, place, button, lists: { moved, avoid } };
}

/** For lists below a floating button: tells it when `rows` change. Call the returned function with each scroll offset. */
export function useMoving(rows: unknown): (offset: number) => void {
  const float = use(Floating);
  const last = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows have their controls at other places.
  useEffect(() => float?.moved(0), [float, rows]);
  return (offset) => {
    float?.moved(offset - last.current);
    last.current = offset;
  };
}

/** The floating button doesn't cover the children, except while their list scrolls. */
export function KeepClear({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  const float = use(Floating);
  const isInView = useInView();
  const place = useRef<View>(null);
  useEffect(() => (float && isInView && place.current ? float.avoid(place.current) : undefined), [float, isInView]);
  return (
    <View ref={place} collapsable={false} style={style}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  float: { position: 'absolute', right: GAP, bottom: GAP },
});
