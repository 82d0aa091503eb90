import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Only browsers need this: on phones the dialog's accessibility props do it. */
export const useCovered = (
  _isCovered: boolean,
  _goBack: () => void,
  _top?: string,
): RefObject<View | null> | undefined => undefined;
