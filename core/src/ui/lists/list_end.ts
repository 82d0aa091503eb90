import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Room below the last of what scrolls, so that it can be moved out from under the phone's own bar. */
export function useListEnd(): { paddingBottom: number } {
  const { bottom } = useSafeAreaInsets();
  return { paddingBottom: 16 + bottom };
}
