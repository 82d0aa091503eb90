import type { View } from 'react-native';

/** Position and size on the screen. React Native's views have the same method as a browser's elements. */
export const boxOf = (view: View | null): DOMRect | undefined =>
  (view as unknown as HTMLElement | null)?.getBoundingClientRect?.();

/**
 * How far the content of a scroll view can scroll; Infinity while that is unknown. The same properties tell it on phones and in
 * browsers.
 */
export function scrollRange(view: object | null): number {
  const { scrollHeight = Number.POSITIVE_INFINITY, clientHeight = 0 } = (view ?? {}) as Partial<HTMLElement>;
  return scrollHeight - clientHeight;
}
