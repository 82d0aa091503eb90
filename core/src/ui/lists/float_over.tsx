import { useNavigation } from '@react-navigation/native';
import { createContext, createRef, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewProps } from 'react-native';
import { glide } from '~/core/src/ui/motion/glide';
import { useInView } from '~/core/src/ui/pages/in_view';

/** From the edges and from what it must not cover. */
const GAP = 16;
/** So far down it is out of sight. */
const AWAY = 120;
/** A list that has not moved for so many milliseconds rests. */
const REST = 200;

type Float = {
  /** A list has moved so far down, or up; or its rows have changed. */
  moved: (by: number) => void;
  /** Nothing may float over this; gives what ends that. */
  avoid: (view: View) => () => void;
};
const Floating = createContext<Float | undefined>(undefined);

type Props = {
  /** Stands in the lower right corner, over the children. */
  float: ReactNode;
  children: ReactNode;
};

/**
 * Lets a button float over lists. It goes as a list moves down and comes back as it moves up or rests, above what may
 * not be covered.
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

/** React Native's elements know their place like a browser's. */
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
   * As low as it can stand without covering anything that it must not. Where that stands in each row, there is no room
   * between, and it stands to the left of all.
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

/** Tells what floats over a list when its rows change, and with what it gives, how far it is scrolled. */
export function useMoving(rows: unknown): (offset: number) => void {
  const float = use(Floating);
  const last = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows stand elsewhere.
  useEffect(() => float?.moved(0), [float, rows]);
  return (offset) => {
    float?.moved(offset - last.current);
    last.current = offset;
  };
}

/** Nothing floats over what is inside, at least while its list rests. */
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
