/*
 * Changes running approvals at the request of the app. Each route looks up the approval, refuses
 * if the person or the state doesn't allow the change, then alters the shared newsroom objects in
 * place and sends notices. Status 1 means that an approval is still running; once it has another
 * status, `conclude` deals with the outcome.
 */
import { endpoint, Refusal } from '../endpoint';
import { type Approval, currentStep, decide, turnOf } from '../newsroom/approvals';
import { approvalCalled } from '../newsroom/newsroom';
import { tell } from '../newsroom/notices';
import type { Person } from '../newsroom/people';
import { conclude, tellApprovers } from '../newsroom/publishing';
import { now } from '../time';

/** Returns the person's part in this step. Throws if the step has ended or the person isn't in it. */
function turnAt(approval: Approval, id: number, person: Person) {
  // An approval without a current step is refused here too, since undefined equals no id.
  if (currentStep(approval)?.id !== id) throw new Refusal(30003, '当前审核环节已结束');
  const turn = turnOf(approval, person);
  if (!turn) throw new Refusal(60006, '您不在当前审核环节中');
  return turn;
}

/** Decisions and other changes of approvals. */
export const approvalActions = {
  'POST approval/flow/check': endpoint(
    { workflow_id: 'text', id: 'int', checked: [2, 3], msg: 'text?' },
    ({ workflow_id, id, checked, msg }, call) => {
      // Both sides must agree: a message without a rejection is refused, and so is a rejection
      // without a message.
      if ((msg === undefined) !== (checked === 3)) throw new Refusal(400, 'msg belongs to a rejection', 400);
      const approval = approvalCalled(call.newsroom, workflow_id);
      // `turnAt` runs before `decide`, so a refusal leaves the approval as it was.
      decide(approval, turnAt(approval, id, call.person), checked, msg ?? '', now());
      // `decide` may have ended the approval, moved it to the next step or left it where it was.
      // In the last case others in the step still have to decide, and nobody is told anything.
      if (approval.status !== 1) {
        conclude(call, approval);
        tell(call, approval.starter, checked === 3 ? 'approval_pass' : 'approval_fail', approval);
      } else if (currentStep(approval)?.id !== id) tellApprovers(call, approval);
    },
  ),
  'POST approval/flow/transfer': endpoint(
    { workflow_id: 'text', node_id: 'int', uid: 'text', transfer_uid: 'text' },
    ({ workflow_id, node_id, uid, transfer_uid }, call) => {
      const approval = approvalCalled(call.newsroom, workflow_id);
      const turn = turnAt(approval, node_id, call.person);
      const other = call.newsroom.people.find((one) => one.uid === transfer_uid);
      // People can hand over only their own turn, so `uid` must be that of the caller.
      if (uid !== call.person.uid || !other) throw new Refusal(400, 'uid or transfer_uid is nobody here', 400);
      // Nobody may be in a step twice. This also refuses a transfer to oneself, as the caller is
      // in the step.
      if (currentStep(approval)?.approvers.some((one) => one.person === other))
        throw new Refusal(60007, '该人员已在当前审核环节中');
      // Only the person changes; the turn keeps its place in the step, and with it the id shown in
      // the details.
      turn.person = other;
      approval.is_transfer = true;
      tell(call, other, 'approval_msg', approval);
    },
  ),
  'POST approval/flow/revert': endpoint({ workflow_id: 'text' }, ({ workflow_id }, call) => {
    const approval = approvalCalled(call.newsroom, workflow_id);
    if (approval.starter !== call.person) throw new Refusal(60009, '只能撤销自己发起的审批');
    if (approval.status !== 1) throw new Refusal(60008, '审批已结束，无法撤销');
    // The status is set before `conclude`, as in a decision, where `decide` has already changed
    // it.
    Object.assign(approval, { status: 4, updated_at: now() });
    conclude(call, approval);
  }),
  'GET approval/isurgent': endpoint({ id: 'text' }, ({ id }, call) => {
    const approval = approvalCalled(call.newsroom, id);
    if (approval.status !== 1) throw new Refusal(60010, '审批已结束，无需加急');
    approval.is_urgent = true;
    tellApprovers(call, approval);
  }),
  'POST approval/flow/update/state': endpoint(
    { workflow_id: 'text?', state: [1] },
    ({ workflow_id }, { newsroom, person }) => {
      const copied = newsroom.approvals.filter((one) => one.copies.has(person));
      // Without a `workflow_id` the list contains the undefined that was given, so each approval
      // copied to the person is marked. With one, only that approval is, and an id that matches
      // none changes nothing.
      for (const one of copied) if ([undefined, one.workflow_id].includes(workflow_id)) one.copies.set(person, true);
    },
  ),
  'POST approval/flow/print': endpoint({ id: 'text' }, ({ id }, call) => {
    tell(call, call.person, 'print', approvalCalled(call.newsroom, id));
  }),
  'POST approval/categorylist/update/position': endpoint(
    { id: 'text', relation_type: [3, 4, 5, 7] },
    ({ id, relation_type }, { newsroom }) => {
      const approval = approvalCalled(newsroom, id);
      // The area can be changed only while the approval runs.
      if (approval.status !== 1) throw new Refusal(30003, '当前审核环节已结束');
      approval.area = relation_type;
    },
  ),
};
