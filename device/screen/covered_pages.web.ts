import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

/** While a dialog is open, the pages below can't get the keyboard focus, and Escape closes the dialog. */
export function useCovered(isCovered: boolean, goBack: () => void): RefObject<View | null> {
  const pages = useRef<View>(null);
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (!isCovered) return;
    const element = pages.current as unknown as HTMLElement;
    const before = document.activeElement as HTMLElement | null;
    const answer = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') leave();
    };
    element.inert = true;
    document.addEventListener('keydown', answer);
    return () => {
      element.inert = false;
      document.removeEventListener('keydown', answer);
      before?.focus({ preventScroll: true });
    };
  }, [isCovered]);
  return pages;
}
