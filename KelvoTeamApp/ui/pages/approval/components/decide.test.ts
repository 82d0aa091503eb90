import { Global } from '~/core/src/configuration/global';
import { errorReports } from '~/device/system/error_reports';
import { EventBusUtil, type EventType } from '~/KelvoTeamApp/util/event_bus_util';
import type { Platform } from '~/local_platform/server';
import { livePlatform } from '~/tests/live_platform';
import { decide } from './decide';

let platform: Platform;
beforeAll(async () => {
  platform = await livePlatform();
  errorReports.start(platform.address.replace('//', '//0123456789abcdef@').concat('/1'));
});
afterAll(() => platform.close());

const types: (keyof EventType)[] = ['approval_operate', 'approval_operate_helper', 'approvalRejectBack'];
const agree = { workflow_id: 'w', id: 1, checked: 3 } as const;
const reject = { workflow_id: 'w', id: 1, checked: 2, msg: '' } as const;

test.each([
  [agree, 'notice', '审批列表-同意接口-报错', ['approval_operate_helper']],
  [agree, 'list', '审批列表-同意接口-报错', ['approval_operate']],
  [agree, 'page', '审批详情-同意接口-报错', ['approval_operate']],
  [reject, 'notice', '消息审批助手-驳回接口-报错', ['approval_operate_helper']],
  [reject, 'list', '审批列表-驳回接口-报错', ['approval_operate_helper', 'approval_operate']],
  [reject, 'page', '审批详情-驳回接口-报错', ['approval_operate_helper', 'approvalRejectBack', 'approval_operate']],
] as const)(
  '%j, sent from a %s: an accepted decision fires its events, a refused one is reported',
  async (decision, source, report, events) => {
    const heard: string[] = [];
    const stop = EventBusUtil.listen(types, (_data, type) => heard.push(type));
    platform.reset();
    platform.next('POST approval/flow/check', { code: 500 });
    expect(await decide(decision, source)).toBe(false);
    while (platform.reports.length === 0) await new Promise((done) => setTimeout(done, 5));
    expect(platform.reports[0]?.message).toBe(report);
    expect(heard).toEqual([]);

    platform.next('POST approval/flow/check', { code: 0 });
    expect(await decide(decision, source)).toBe(true);
    expect(heard).toEqual(events);
    stop();
  },
);

test('the decision on an earlier step does not prove a later one if the current step is unknown', async () => {
  const users_status = [{ user_id: Global.account.userId, status: 3, user_info: {} }];
  const earlier = { node_status: 3, updated_at: Math.floor(Date.now() / 1000) + 1, users_status };
  const data = { create_by_info: {}, processIndexes: [earlier] };
  platform.next('POST approval/flow/check', { drop: true });
  platform.next('GET approval/flow/logs', { drop: true });
  platform.next('GET approval/flow/status', { data });
  expect(await decide(agree, 'page')).toBe(false);
});
