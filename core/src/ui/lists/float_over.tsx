import { useNavigation } from '@react-navigation/native';
import { createContext, createRef, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewProps } from 'react-native';
import { boxOf } from '~/core/src/ui/box_of';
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
 * stops, at a place where it covers no view inside `KeepClear`. The Tab key reaches it before the lists.
 */
export function FloatOver({ float, children }: Props) {
  const { isFocused } = useNavigation();
  const [{ x, y, place, button, lists }] = useState(() => createFloat(isFocused));
  return (
    <View ref={place} collapsable={false} style={styles.place}>
      <Animated.View ref={button} style={[styles.float, { transform: [{ translateX: x }, { translateY: y }] }]}>
        {float}
      </Animated.View>
      <Floating value={lists}>{children}</Floating>
    </View>
  );
}

/**
 * How far the button must move from its corner to cover none of these boxes: up, above the one that is in the way. When there are
 * two or more, for instance one in each row, there is no room between them, and it moves to their left instead.
 */
function wayFrom(corner: { right: number; bottom: number }, { width, height }: DOMRect, boxes: DOMRect[]) {
  let { bottom } = corner;
  const inTheWay: DOMRect[] = [];
  for (const box of boxes.sort((a, b) => b.bottom - a.bottom)) {
    const isBeside = box.right <= corner.right - width || box.left >= corner.right;
    if (isBeside || box.top >= bottom || box.bottom <= bottom - height) continue;
    inTheWay.push(box);
    bottom = box.top - GAP / 2;
  }
  if (inTheWay.length < 2) return { x: 0, y: bottom - corner.bottom };
  return { x: Math.min(...inTheWay.map(({ left }) => left)) - GAP / 2 - corner.right, y: 0 };
}

function createFloat(isFocused: () => boolean) {
  const place = createRef<View>();
  const button = createRef<View>();
  const [x, y] = [new Animated.Value(0), new Animated.Value(0)];
  const avoided = new Set<View>();
  let target = { x: 0, y: 0 };
  let rest: ReturnType<typeof setTimeout> | undefined;

  function moveTo(next: typeof target) {
    if (next.x !== target.x) glide(x, next.x, 200).start();
    if (next.y !== target.y) glide(y, next.y, 200).start();
    target = next;
  }
  function settle() {
    const [room, own] = [boxOf(place.current), boxOf(button.current)];
    if (!room || !own || !isFocused()) return;
    const corner = { right: room.right - GAP, bottom: room.bottom - GAP };
    const boxes = [...avoided].flatMap((view) => boxOf(view) ?? []);
    moveTo(wayFrom(corner, own, boxes));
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
  float: { position: 'absolute', right: GAP, bottom: GAP, zIndex: 1 },
});
