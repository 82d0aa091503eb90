import type { View } from 'react-native';

/** Position and size on the screen. React Native's views have the same method as a browser's elements. */
export const boxOf = (view: View | null): DOMRect | undefined =>
  (view as unknown as HTMLElement | null)?.getBoundingClientRect?.();

/** How far the content of a scroll view can scroll. The same properties tell it on phones and in browsers. */
export function scrollRange(view: unknown): number {
  const { scrollHeight, clientHeight } = view as HTMLElement;
  return scrollHeight - clientHeight;
}
