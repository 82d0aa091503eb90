import { useEffect, useRef } from 'react';
import { announce } from '~/device/screen/screen_reader';

/** Has phones' screen readers say a text once: `delay` milliseconds after it has appeared, or when the user returns to it. */
export function useAnnounced(text: string, isInView: boolean, delay = 0): void {
  const isSaid = useRef(false);
  useEffect(() => {
    if (!isInView || isSaid.current) return;
    const timer = setTimeout(() => {
      isSaid.current = true;
      announce(text);
    }, delay);
    return () => clearTimeout(timer);
  }, [text, isInView, delay]);
}
