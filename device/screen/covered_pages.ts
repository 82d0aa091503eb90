import type { RefObject } from 'react';
import type { View } from 'react-native';
import { announce } from './screen_reader';

/** Only browsers need this: on phones the dialog's accessibility props do it. */
export const useCovered = (
  _isCovered: boolean,
  _goBack: () => void,
  _top?: string,
): RefObject<View | null> | undefined => undefined;

/** When the page shows another folder, the screen reader says its name. */
export const enterFolder = announce;
