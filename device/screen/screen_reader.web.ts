import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Browsers read by themselves what has the role "alert" or "status". */
export const announce = (_text: string): void => undefined;

/** In browsers `useCovered` moves the focus. */
export const useReadDialog = (_isOpen: boolean): RefObject<View | null> | undefined => undefined;
export const notePressed = (_control: View | null): void => undefined;
