import { useRef } from 'react';

/** An action that takes no second call while one is under way. Gives the promise of one that takes time. */
export function useOnce(action: (() => unknown) | null | undefined): () => Promise<unknown> | undefined {
  const pending = useRef(false);
  return () => {
    if (pending.current) return undefined;
    const outcome = action?.();
    if (!(outcome instanceof Promise)) return undefined;
    pending.current = true;
    return outcome.finally(() => {
      pending.current = false;
    });
  };
}
