import { S } from '~/core/src/generated/l10n';
import type { Id } from '~/core/src/models/model';
import { customTextSnackBar } from '~/core/src/ui/overlay';
import { useAction } from '~/core/src/ui/use_action';
import { Application } from '~/KelvoTeamApp/routers/application';
import { decide, type Source } from './decide';
import { TFDialog } from './tf_dialog';

/** What 同意 and 驳回 do: `id` is the step of the approval that waits for the user. */
export function useDecision(
  workflowId: string | null,
  id: Id | null | undefined,
  source: Source,
  onAgreed?: () => void,
) {
  const step = id == null ? undefined : { workflow_id: workflowId, id };
  const miss = () => customTextSnackBar(S.operateError);
  // A row takes no other decision until its list is up to date.
  const rest = source === 2 ? 0 : 1500;
  const agree = useAction(async () => {
    if (!step) miss();
    else if (await decide({ ...step, checked: 3 }, source)) onAgreed?.();
  }, rest);
  const reject = () => (step ? Application.show(<TFDialog step={step} source={source} />) : miss());
  return { agree, reject };
}
