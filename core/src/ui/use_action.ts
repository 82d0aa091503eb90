import { useRef } from 'react';
import { EasyLoadingInit } from './overlay';

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

/**
 * Guards what sends something: from the tap until the outcome is known, and for `rest` milliseconds more, no second tap
 * counts. Meanwhile the loading overlay shows. One guard may serve several controls: `guard(() => agree())`.
 * A row of a list names what it shows as `owner`, since its place is used again for other rows.
 */
export function useGuard(rest = 0, owner?: unknown): (action: () => Promise<unknown>) => Promise<void> {
  const busy = useRef<{ owner: unknown }>(undefined);
  return async (action) => {
    if (busy.current && busy.current.owner === owner) return;
    const mine = { owner };
    busy.current = mine;
    EasyLoadingInit.configLoading();
    await action().finally(EasyLoadingInit.dismiss);
    await wait(rest);
    if (busy.current === mine) busy.current = undefined;
  };
}

/** The guard of a single control. */
export function useAction(action: () => Promise<unknown>, rest = 0, owner?: unknown): () => void {
  const guard = useGuard(rest, owner);
  return () => void guard(action);
}
