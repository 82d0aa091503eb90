import { platform } from '~/tests/fresh_platform';
import { askAs } from './ask_as';
import { now } from './time';

type Row = { workflow_id: string; created_at: number; isurgent: number; current_processes: { id: number }[] };
type Page = { count: number; data: Row[] };

const as = (account: string) => askAs(platform, account);

const all = 'destination_type=1&destination_id=0';
const waiting = `approval/flows/check?limit=10&offset=0&node_status=1&order=is_urgent:dc,created_at:dc&${all}`;
const processed = `approval/flows/check?limit=10&offset=0&node_status=2,3&order=updated_at:dc&${all}`;
const copied = `approval/flows/cc?limit=10&offset=0&order=created_at&state=0&${all}`;
const counts = `approval/flow/count?${all}`;

test('an approved item moves to the top of the processed list, and nobody else can decide on it', async () => {
  const ask = as('approver');
  const before = (await ask<Page>(waiting)).data;
  const [first] = before.data;
  const decision = { workflow_id: first?.workflow_id, id: first?.current_processes[0]?.id, checked: 3 };
  expect((await as('newcomer')('approval/flow/check', decision)).code).toBe(60006);
  expect((await ask('approval/flow/check', decision)).code).toBe(0);
  const after = (await ask<Page>(waiting)).data;
  expect(after.count).toBe(before.count - 1);
  expect(after.data[0]?.workflow_id).toBe(before.data[1]?.workflow_id);
  expect((await ask<Page>(processed)).data.data[0]?.workflow_id).toBe(first?.workflow_id);
  expect((await ask(counts)).data).toMatchObject({ wait_count: after.count });
  expect([30003, 60006]).toContain((await ask('approval/flow/check', decision)).code);
});

test('a transferred approval waits for the colleague', async () => {
  const ask = as('approver');
  const [first] = (await ask<Page>(waiting)).data.data;
  const { code } = await ask('approval/flow/transfer', {
    workflow_id: first?.workflow_id,
    node_id: first?.current_processes[0]?.id,
    uid: 'u1002',
    transfer_uid: 'u1005',
  });
  expect(code).toBe(0);
  expect((await as('newcomer')<Page>(waiting)).data.data).toMatchObject([{ workflow_id: first?.workflow_id }]);
  expect(platform.newsroom.notices).toMatchObject([{ person: { account: 'newcomer' }, event: 'approval_msg' }]);
});

test('copies can be marked as read one by one or all at once', async () => {
  const ask = as('approver');
  const { count, data } = (await ask<Page>(copied)).data;
  await ask('approval/flow/update/state', { workflow_id: data[0]?.workflow_id, state: 1 });
  expect((await ask(counts)).data).toMatchObject({ send_count: count - 1 });
  await ask('approval/flow/update/state', { state: 1 });
  expect((await ask<Page>(copied)).data).toEqual({ count: 0, data: [] });
});

test('a day of the calendar has as many approvals as the list of that day', async () => {
  const ask = as('approver');
  const month = await ask<{ wait: { CreatedAt: string; ID: number }[] }>(
    `approval/statistics?s=${now() - 9e5}&e=${now()}`,
  );
  const [day] = month.data.wait.slice(1);
  const date = day?.CreatedAt.slice(0, 10);
  const where = encodeURIComponent(`created_at__gte:${date} 00:00:00,created_at__ste:${date} 23:59:59`);
  expect((await ask<Page>(`${waiting}&where=${where}`)).data.count).toBe(day?.ID);
});

test('every approval can be opened, whatever it is about', async () => {
  const ask = as('approver');
  for (const { workflow_id } of platform.newsroom.approvals.slice(0, 60)) {
    const [logs, status] = await Promise.all([
      ask<{ hash_id: string; pub_media_id: number; category_list_info?: { category_list_id: number } }>(
        `approval/flow/logs?id=${workflow_id}`,
      ),
      ask<{ processIndexes: object[] }>(`approval/flow/status?id=${workflow_id}`),
    ]);
    expect(status.data.processIndexes).toHaveLength(1);
    const list = logs.data.category_list_info;
    const more = [`media/commit/meta?id=${logs.data.pub_media_id}`, `doc/new/${logs.data.hash_id}`];
    if (list) more.push(`media/categorylist/detail?id=${list.category_list_id}`);
    for (const path of more) expect(await ask(path)).toMatchObject({ code: 0 });
  }
});
