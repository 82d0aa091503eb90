import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Padding below the last row, so that it can be scrolled out from under the phone's home indicator or navigation bar. */
export function useListEnd(): { paddingBottom: number } {
  const { bottom } = useSafeAreaInsets();
  return { paddingBottom: 16 + bottom };
}
