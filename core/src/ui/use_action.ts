import { wait } from '~/core/src/util/wait';
import { useOneAtATime } from './one_at_a_time';
import { EasyLoadingInit } from './overlay';

/**
 * Guards what sends something: from the tap until the outcome is known, and for `rest` milliseconds more, no second tap
 * counts. Meanwhile the loading overlay shows. One guard may serve several controls: `guard(() => agree())`.
 */
export function useGuard(rest = 0): (action: () => Promise<unknown>) => Promise<void> {
  const inTurn = useOneAtATime();
  return async (action) => {
    await inTurn(async () => {
      await EasyLoadingInit.during(action());
      await wait(rest);
    });
  };
}

/** The guard of a single control. */
export function useAction(action: () => Promise<unknown>, rest = 0): () => void {
  const guard = useGuard(rest);
  return () => void guard(action);
}
