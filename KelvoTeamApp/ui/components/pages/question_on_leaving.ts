import { useBack, useClose } from '~/core/src/router/router';
import { showSureOrCancelDialog } from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
import { useOnce } from '~/core/src/util/one_at_a_time';

/**
 * Lets nobody leave a page by mistake while something would be lost with it, whatever the way back. Gives what the back
 * control of the page's bar does. `wouldLose` is asked only when something `mayBeLost`.
 */
export function useQuestionOnLeaving(
  mayBeLost: boolean,
  wouldLose: () => Promise<boolean>,
  question = '内容尚未保存，是否离开？',
) {
  const close = useClose();
  const leave = useOnce(async () => {
    if (!(await wouldLose()) || (await showSureOrCancelDialog(question))) close();
  });
  const guard = mayBeLost ? leave : undefined;
  useBack(guard);
  return guard;
}
