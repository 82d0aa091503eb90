import type { View } from 'react-native';

/** Position and size on the screen. React Native's views have the same method as a browser's elements. */
export const boxOf = (view: View | null): DOMRect | undefined =>
  (view as unknown as HTMLElement | null)?.getBoundingClientRect?.();
