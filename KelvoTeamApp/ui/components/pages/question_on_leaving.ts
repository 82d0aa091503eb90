import { useBack, useClose } from '~/core/src/router/router';
import { showSureOrCancelDialog } from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
import { useOnce } from '~/core/src/util/one_at_a_time';
import { pageIsBack } from '~/device/screen/browser_history';

/**
 * Asks before the user leaves a page with unsaved content, whichever way they go back. Returns the handler for the back
 * button in the bar of the page. `wouldLose` is only called if `mayBeLost` is true.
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
  useBack(guard && (() => pageIsBack().then(guard)));
  return guard;
}
