import { createContext, use, useRef } from 'react';

/** The key of the list row around a control. A list draws one row after another with the same components. */
export const RowKey = createContext<string | undefined>(undefined);

/** While the promise that `action` has given is pending, further calls do nothing; controls of other rows still work. */
export function useOnce<A extends unknown[]>(
  action: (...values: A) => unknown,
): (...values: A) => Promise<unknown> | undefined {
  const row = use(RowKey);
  const pending = useRef(new Set<string | undefined>());
  return (...values) => {
    if (pending.current.has(row)) return undefined;
    const outcome = action(...values);
    if (!(outcome instanceof Promise)) return undefined;
    pending.current.add(row);
    return outcome.finally(() => pending.current.delete(row));
  };
}
