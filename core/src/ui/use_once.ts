import { useRef } from 'react';

/** An action that takes no second call while one is under way. */
export function useOnce(action: (() => unknown) | null | undefined): () => void {
  const pending = useRef(false);
  return () => {
    if (pending.current) return;
    const outcome = action?.();
    if (!(outcome instanceof Promise)) return;
    pending.current = true;
    void outcome.finally(() => {
      pending.current = false;
    });
  };
}
