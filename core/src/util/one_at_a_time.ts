import { createContext, use, useRef } from 'react';

/** Names the row around a control: a list draws one row after another in the same place, and each has turns of its own. */
export const RowKey = createContext<string | undefined>(undefined);

/** Takes one action at a time: until the promise of one has settled, no other counts. Gives that promise. */
export function useOneAtATime(): (action: () => unknown) => Promise<unknown> | undefined {
  const row = use(RowKey);
  const taken = useRef(new Set<string | undefined>());
  return (action) => {
    if (taken.current.has(row)) return undefined;
    const outcome = action();
    if (!(outcome instanceof Promise)) return undefined;
    taken.current.add(row);
    return outcome.finally(() => taken.current.delete(row));
  };
}

/** An action that takes no second call while one is under way. */
export function useOnce(action: () => unknown): () => Promise<unknown> | undefined {
  const inTurn = useOneAtATime();
  return () => inTurn(action);
}
