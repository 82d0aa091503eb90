import { BaseConfig } from '~/core/src/configuration/base_config';
import { errorReports } from '~/device/error_reports';
import { EventBusUtil, type EventType } from '~/KelvoTeamApp/util/event_bus_util';
import { type Platform, startPlatform } from '~/local_platform/server';
import { decide } from './decide';

let platform: Platform;
beforeAll(async () => {
  platform = await startPlatform();
  BaseConfig.apiAddr = new URL(platform.address).host;
  errorReports.start(platform.address.replace('//', '//0123456789abcdef@').concat('/1'));
});
afterAll(() => platform.close());

const types: (keyof EventType)[] = ['approval_operate', 'approval_operate_helper', 'approvalRejectBack'];
const agree = { workflow_id: 'w', id: 1, checked: 3 } as const;
const reject = { workflow_id: 'w', id: 1, checked: 2, msg: '' } as const;

test.each<[string, Parameters<typeof decide>[1], typeof agree | typeof reject, (keyof EventType)[], string]>([
  ['agreeing in a notice', 'notice', agree, ['approval_operate_helper', 'approval_operate'], '审批列表-同意接口-报错'],
  ['agreeing in a list', 'list', agree, ['approval_operate'], '审批列表-同意接口-报错'],
  ['agreeing on its page', 'page', agree, ['approval_operate'], '审批详情-同意接口-报错'],
  [
    'rejecting in a notice',
    'notice',
    reject,
    ['approval_operate_helper', 'approval_operate'],
    '消息审批助手-驳回接口-报错',
  ],
  ['rejecting in a list', 'list', reject, ['approval_operate_helper', 'approval_operate'], '审批列表-驳回接口-报错'],
  [
    'rejecting on its page',
    'page',
    reject,
    ['approval_operate_helper', 'approvalRejectBack', 'approval_operate'],
    '审批详情-驳回接口-报错',
  ],
])('%s tells who must know; a refusal is reported', async (_, source, decision, events, report) => {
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
});
