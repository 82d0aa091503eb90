/*
 * Describes one approval for the app: its steps as a nested chain, its decisions as a flat log,
 * and the path of a category. `actorsOf` turns a step into people or the automatic check, and both
 * `chain` and `logsOf` build on it, so they number the same actors alike. Nothing here changes the
 * newsroom.
 */
import { endpoint } from '../endpoint';
import { type Approval, numberOf, type Step, type StepState, stateOf } from '../newsroom/approvals';
import { approvalCalled } from '../newsroom/newsroom';
import type { Person } from '../newsroom/people';
import { hashOf } from '../newsroom/pieces';
import { libraryOf, pathText, pathTo, placeCalled } from '../newsroom/places';
import { writeTime } from '../time';
import { currentProcesses } from './approval_lists';
import { subjectOf } from './approval_subject';

/** A person in an approval, with their comment. Without a person it is the automatic check. */
const actor = (person: Person | undefined, msg: string, updated_at: number) => ({
  uid: person?.uid ?? 'robot',
  userid: person?.id ?? 0,
  user_alias: person?.alias ?? 'AI助手',
  user_avatar: person?.avatar ?? '',
  msg,
  updated_at,
});

/**
 * Without a `person` this is the automatic check, and `msg` is then its result as JSON.
 */
type Actor = { person?: Person; state: StepState; at: number; msg: string };

/** The approvers of a step; the automatic check counts as one. */
const actorsOf = ({ approvers, check }: Step): Actor[] =>
  check ? [{ state: check.state, at: check.at, msg: JSON.stringify(check.result) }] : approvers;

/** A step, with the following steps nested in it. */
function chain(steps: Step[], index = 0): object[] {
  // Going past the last step ends the recursion with an empty `next_index`.
  const step = steps[index];
  if (!step) return [];
  // An actor's id is the step's id times 100 plus the place: the second approver of step 12 gets
  // 1201. The ids stay unique as long as a step has at most 100 actors. A state of 0 is sent as
  // null, and the JSON of the automatic check is left out of the chain.
  const actors = actorsOf(step);
  return [
    {
      index,
      node_status: stateOf(step),
      users_status: actors.map(({ person, state, at, msg }, place) => ({
        user_node_id: step.id * 100 + place,
        user_id: person?.uid ?? 'robot',
        user_info: { ...actor(person, person ? msg : '', at), status: state || null },
        status: state || null,
      })),
      next_index: chain(steps, index + 1),
      dependent: step.either,
      updated_at: Math.max(...actors.map((one) => one.at)),
      msg: '',
    },
  ];
}

/**
 * Ids are given before the filter, so they match those in `chain` even if some actors haven't
 * decided. In step 12, the states 3, 1, 2 give the log ids 1200 and 1202. For the automatic check
 * the JSON is in `users`, while the outer `msg` is empty.
 */
const logsOf = ({ steps }: Approval) =>
  steps
    .flatMap((step) => actorsOf(step).map((one, place) => ({ ...one, id: step.id * 100 + place })))
    .filter((one) => one.state > 1)
    .map(({ id, person, at, msg }) => ({
      id,
      users: [actor(person, msg, at)],
      updated_at: at,
      msg: person ? msg : '',
    }));

export const approvalDetail = {
  'GET approval/flow/status': endpoint({ id: 'text' }, ({ id }, { newsroom }) => {
    // Steps count from 0 in the chain, so `last_index` is one less than their number.
    const approval = approvalCalled(newsroom, id);
    return {
      name: approval.name,
      process_type: 1,
      approval_type: approval.approval_type,
      last_index: approval.steps.length - 1,
      create_by: approval.starter.uid,
      create_by_info: { ...actor(approval.starter, '', approval.created_at), status: 3 },
      processIndexes: chain(approval.steps),
    };
  }),
  'GET approval/flow/logs': endpoint({ id: 'text' }, ({ id }, { newsroom }) => {
    const approval = approvalCalled(newsroom, id);
    // `node_id` is taken from the first of these, or is 0 if there are none. The app sends such an
    // id back when it decides or transfers, and `turnAt` compares it with the current step.
    const processes = currentProcesses(approval);
    // The spread of `subjectOf` adds four fields, and none of them replaces a field written here.
    return {
      workflow_id: approval.workflow_id,
      name: approval.name,
      process_type: 1,
      approval_type: approval.approval_type,
      state: approval.status,
      user: actor(approval.starter, '', approval.created_at),
      process_logs: logsOf(approval),
      pub_media_id: approval.publication.id,
      repository_id: libraryOf(approval.place).id,
      ...subjectOf(approval),
      hash_id: hashOf(approval.publication),
      post_to: pathText(approval.place),
      isurgent: Number(approval.is_urgent),
      approval_id: numberOf(approval),
      current_processes: processes,
      node_id: processes[0]?.id ?? 0,
    };
  }),
  'GET media/repo/{id}/file/position/{mid}': endpoint({ id: 'int', mid: 'int' }, ({ id, mid }, { newsroom }) => {
    // The path starts with the library, which is dropped: 青澜日报/要闻/时政 gives 要闻 and 时政. The library
    // in the reply is the `id` from the request, just passed on.
    const path = pathTo(placeCalled(newsroom.places, mid, 'category')).slice(1);
    const time = writeTime(0);
    return path.map((place) => ({
      id: place.id,
      alias: place.alias,
      task_id: 0,
      parent_id: place.parent?.id,
      repository_id: id,
      author: 1003,
      created_at: time,
      updated_at: time,
    }));
  }),
};
