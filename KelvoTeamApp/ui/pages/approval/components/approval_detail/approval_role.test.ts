import { ApprovalDetailLogs } from '~/core/src/models/approval/approval_detail_logs';
import { Datum } from '~/core/src/models/approval/datum';
import { menuOf, nodeIdOf } from './approval_role';

const logs = ApprovalDetailLogs.fromJson({ user: {}, current_processes: [{ id: 3, uid: [] }] });
const entry = (curprocessId: string | null, id?: number) =>
  Datum.fromJson({ curprocessId, current_processes: id === undefined ? null : [{ id }] });

test.each([
  ['both places filled', entry('1', 2), 1, 2],
  ['the step has the number 0', entry(null, 0), 0, 0],
  ['no number in the first place', entry('', 2), 2, 2],
  ['an entry without a step', entry(null), 3, 3],
  ['a very large number', entry('9007199254740993'), 9007199254740993n, 9007199254740993n],
])('the step to decide on and to hand over: %s', (_, datum, decide, careOf) => {
  expect([nodeIdOf(datum, logs, 'decide'), nodeIdOf(datum, logs, 'careOf')]).toEqual([decide, careOf]);
});

test('nothing names a step', () => {
  expect(nodeIdOf(entry(null), undefined, 'decide')).toBeUndefined();
});

test.each([
  ['decide', 2, ['careOf', 'print']],
  ['decide', 3, ['print']],
  ['decide', 8, []],
  ['decide', undefined, []],
  ['revoke', 2, ['print']],
  [undefined, undefined, ['print']],
] as const)('the menu of who may %s, type %s', (may, type, expected) => {
  expect(menuOf({ may, urges: false, editsArea: false }, type)).toEqual(expected);
});
