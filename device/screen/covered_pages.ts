import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones know from the dialog itself that it covers the pages. */
export const useCovered = (_isCovered: boolean, _goBack: () => void): RefObject<View | null> | undefined => undefined;
