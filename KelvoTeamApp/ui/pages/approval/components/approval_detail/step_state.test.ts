import { ProcessLog } from '~/core/src/models/approval/approval_detail_logs';
import { ProcessIndex } from '~/core/src/models/approval/approval_detail_status';
import { summaryOf } from './step_state';

const step = (dependent: boolean, states: (number | null)[]) =>
  ProcessIndex.fromJson({
    dependent,
    users_status: states.map((status, index) => ({ user_id: `u${index}`, user_info: {}, status })),
  });

test.each([
  ['all must agree', false, [3, 1, 2], 1],
  ['all must agree', false, [3, 3], 3],
  ['all must agree', false, [3, 2, 1], 2],
  ['one decides', true, [1, 3], 3],
  ['one decides', true, [1, 1], 1],
  ['one decides', true, [2, 3], 2],
  ['nobody has been asked', false, [null, null], undefined],
  ['alone', false, [3], 3],
])('%s (%s): %j gives %s', (_, dependent, states, expected) => {
  expect(summaryOf(step(dependent, states), []).state).toBe(expected);
});

test('a rejected step has the message of the last log entry by one of its approvers', () => {
  const by = (uid: string, msg: string) => ProcessLog.fromJson({ users: [{ uid }], msg });
  const logs = [by('u0', 'first'), by('u1', 'last'), by('u7', 'of another step'), ProcessLog.fromJson({ users: [] })];
  expect(summaryOf(step(false, [3, 2]), logs).message).toBe('last');
  expect(summaryOf(step(false, [3, 3]), logs).message).toBeNull();
});
