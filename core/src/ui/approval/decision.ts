import type { Id } from '~/core/src/models/model';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { onSignOut } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { askReason } from '~/core/src/ui/dialogs/tf_dialog';
import { canDecide } from '~/core/src/ui/taps/decide_once';

/** Reasons that did not get through: whoever rejects the same thing again need not type them again. */
const unsent = new Map<Id | string, string>();
onSignOut(() => unsent.clear());

/**
 * What 同意 and 驳回 do. `about` names what waits for the decision, such as a step's id; `send` gets the reason of a rejection
 * and gives whether the platform has taken the decision.
 */
export function decisionAbout(
  about: Id | string | null | undefined,
  send: (reason?: string) => Promise<boolean | undefined>,
) {
  const whenMeant = (act: (about: Id | string) => Promise<unknown>) => async () => {
    if (about == null) customTextSnackBar(S.operateError);
    else if (canDecide(about)) await act(about);
  };
  return {
    agree: whenMeant(() => send()),
    reject: whenMeant(async (about) => {
      const reason = await askReason(unsent.get(about));
      unsent.delete(about);
      if (reason !== undefined && !(await send(reason))) unsent.set(about, reason);
    }),
  };
}
