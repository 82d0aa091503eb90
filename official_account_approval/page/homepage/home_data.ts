import { create } from 'zustand';
import type { Id } from '~/core/src/models/model';
import { onSignOut } from '~/core/src/services/ui/user_service';
import { type ApprovalGroup, MpCount } from '../../request/models';
import { MpService } from '../../request/mp_service';

type HomeData = {
  /** Undefined until they have come. */
  groups: ApprovalGroup[] | undefined;
  /** What waits in the accounts of this group. */
  counts: MpCount;
  groupId: Id;
};

/** What the home and its sheets show: a sheet that is open learns of what comes late. */
export const useHomeData = create<HomeData>(() => ({ groups: undefined, counts: new MpCount(), groupId: 0 }));

let isAsking = false;
/** Asks for the groups, unless they are on their way. */
export async function askGroups(): Promise<void> {
  if (isAsking) return;
  isAsking = true;
  const reply = await MpService.mpGroups({});
  isAsking = false;
  if (reply.ok) useHomeData.setState({ groups: reply.data.data });
}

onSignOut(() => useHomeData.setState(useHomeData.getInitialState(), true));

let countsAsked = 0;
/** Counts what waits in a group. Until that is known it has no counts, rather than those of another group. */
export async function askCounts(groupId: Id): Promise<void> {
  if (useHomeData.getState().groupId !== groupId) useHomeData.setState({ groupId, counts: new MpCount() });
  countsAsked++;
  const turn = countsAsked;
  const reply = await MpService.approvalCount({ group_id: groupId });
  // An earlier answer may come later.
  if (reply.ok && turn === countsAsked) useHomeData.setState({ counts: reply.data });
}
