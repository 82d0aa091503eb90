import { EasyLoadingInit } from '~/core/src/router/overlay';
import { useOneAtATime } from '~/core/src/util/one_at_a_time';

/**
 * Guards what sends something: from the tap until the outcome is known no second tap counts. Meanwhile the loading overlay
 * shows. One guard may serve several controls: `guard(() => agree())`.
 */
export function useGuard(): (action: () => Promise<unknown>) => Promise<void> {
  const inTurn = useOneAtATime();
  return async (action) => void (await inTurn(() => EasyLoadingInit.during(action())));
}

/** The guard of a single control. */
export function useAction(action: () => Promise<unknown>): () => void {
  const guard = useGuard();
  return () => void guard(action);
}
