import { ApprovalCategoryDetailModel } from './approval_category_detail_model';
import { ApprovalDetailLogs } from './approval_detail_logs';
import { ApprovalDetailMediaModel } from './approval_detail_media_model';
import { ApprovalDetailStatusModel, ProcessIndex, stepsOf } from './approval_detail_status';

test('the counts of a manuscript must be strings; a number makes the reply invalid', () => {
  expect(ApprovalDetailMediaModel.fromJson({ collect_num: '3' }).collectNum).toBe('3');
  expect(() => ApprovalDetailMediaModel.fromJson({ collect_num: 3 })).toThrow('collect_num');
});

test('a process without steps is invalid', () => {
  expect(() => ApprovalDetailStatusModel.fromJson({ create_by_info: {} })).toThrow('processIndexes');
});

test('logs without a step id get step 0', () => {
  const logs = ApprovalDetailLogs.fromJson({ user: {} });
  expect(logs.nodeId).toBe(0);
  expect(logs.toJson()).toMatchObject({ node_id: 0, isurgent: null });
});

test('nested steps are written back unchanged', () => {
  const later = { next_index: [{ anything: [1, null, { x: '1' }] }], dependent: true, msg: 'm' };
  expect(ProcessIndex.fromJson(later).toJson()).toMatchObject(later);
});

test('a list is written with full dates, whatever format it was read with', () => {
  const dates = { created_at: '2026-03-05 10:15:00', updated_at: '2026-03-05T10:15:00Z' };
  const { created_at, updated_at } = ApprovalCategoryDetailModel.fromJson({ ...dates, creator_info: {} }).toJson();
  expect([created_at, updated_at]).toEqual(['2026-03-05T10:15:00.000', '2026-03-05T10:15:00.000Z']);
});

const users = [{ user_id: 'u1', user_info: {} }];
const names = (processIndexes: object[]) =>
  stepsOf(ApprovalDetailStatusModel.fromJson({ create_by_info: {}, processIndexes })).map(({ msg }) => msg);

test.each([
  ['one after the other', [{ msg: 'a', users_status: users, next_index: [{ msg: 'b', users_status: users }] }], 'ab'],
  ['the first has nobody', [{ msg: 'a', next_index: [{ msg: 'b', users_status: users }] }], 'b'],
  [
    'a later one has nobody',
    [{ msg: 'a', users_status: users, next_index: [{ msg: 'b', next_index: [{ msg: 'c', users_status: users }] }] }],
    'a',
  ],
  ['nothing follows', [{ msg: 'a', users_status: users, next_index: [] }], 'a'],
])('the steps of a process: %s', (_, processIndexes, expected) => {
  expect(names(processIndexes).join('')).toBe(expected);
});
