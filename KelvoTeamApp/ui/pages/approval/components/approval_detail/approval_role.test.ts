import { ApprovalDetailLogs } from '~/core/src/models/approval/approval_detail_logs';
import { Datum } from '~/core/src/models/approval/datum';
import { UserService } from '~/core/src/services/ui/user_service';
import { ApprovalList, useApprovalListViewMode } from '~/KelvoTeamApp/provider/approval/approval_list_view_mode';
import { menuOf, nodeIdOf, roleByAccount } from './approval_role';

const logs = ApprovalDetailLogs.fromJson({ user: {}, current_processes: [{ id: 3, uid: [] }] });
const entry = (curprocessId: string | null, id?: number) =>
  Datum.fromJson({ curprocessId, current_processes: id === undefined ? null : [{ id }] });

test.each([
  ['both fields have an id', entry('1', 2), 1, 2],
  ['the id is 0', entry(null, 0), 0, 0],
  ['the first field is empty', entry('', 2), 2, 2],
  ['only the logs have an id', entry(null), 3, 3],
  ['a very large number', entry('9007199254740993'), 9007199254740993n, 9007199254740993n],
])('the ids to decide on and to transfer: %s', (_, datum, decide, careOf) => {
  expect([nodeIdOf(datum, logs, 'decide'), nodeIdOf(datum, logs, 'careOf')]).toEqual([decide, careOf]);
});

test('there is no id at all', () => {
  expect(nodeIdOf(entry(null), undefined, 'decide')).toBeUndefined();
});

test.each([
  ['decide', 2, ['careOf', 'print']],
  ['decide', 3, ['print']],
  ['decide', 8, []],
  ['decide', undefined, []],
  ['revoke', 2, ['print']],
  [undefined, undefined, ['print']],
] as const)('the menu of a viewer who may %s, for an approval of type %s', (may, type, expected) => {
  expect(menuOf({ may, urges: false, editsArea: false }, type)).toEqual(expected);
});

test('the list that one user has left open takes no right from the next one', () => {
  useApprovalListViewMode.getState().changeApprovalListType(ApprovalList.launched);
  expect(roleByAccount(null).editsArea).toBe(false);
  UserService.logout();
  expect(roleByAccount(null).editsArea).toBe(true);
});
