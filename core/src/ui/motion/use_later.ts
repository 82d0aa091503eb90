import { useEffect, useRef } from 'react';

/** Returns a `setTimeout` that is cancelled when the component unmounts. */
export function useLater(): (milliseconds: number, step: () => unknown) => void {
  const waiting = useRef<Set<ReturnType<typeof setTimeout>>>(null);
  useEffect(() => {
    const timers = new Set<ReturnType<typeof setTimeout>>();
    waiting.current = timers;
    return () => {
      waiting.current = null;
      for (const timer of timers) clearTimeout(timer);
    };
  }, []);
  return (milliseconds, step) => void waiting.current?.add(setTimeout(step, milliseconds));
}
