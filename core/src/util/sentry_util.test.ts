import { Global } from '~/core/src/configuration/global';
import { CommonData } from '~/core/src/models/common/common_data';
import { Account } from '~/core/src/models/user/account';
import { errorReports } from '~/device/system/error_reports';
import { startPlatform } from '~/local_platform/server';
import { SentryUtil } from './sentry_util';

test('a refused call is reported with its user, if any, and without secrets', async () => {
  const platform = await startPlatform();
  errorReports.start(platform.address.replace('//', '//0123456789abcdef@').concat('/1'));
  Global.account = new Account({ authorization: 't0ken', userId: 'u1', alias: '张晓楠' });
  const parameters = { type: '1', tel: '13900011001', password: 'a', New_Password: 'b', verify_code: '1234' };
  const data = { id: 7, login: [{ token: 't0ken', name: 'editor' }] };
  const at = new Date(2021, 8, 3, 14, 5, 9);
  SentryUtil.setInterface(new CommonData(20005, '密码错误', data, at), '登录失败', parameters, 'account/jwtauth');

  while (platform.reports.length === 0) await new Promise((done) => setTimeout(done, 10));
  const [report] = platform.reports;
  expect(report).toMatchObject({ message: '登录失败', level: 'info', tags: { userId: 'u1', userAlias: '张晓楠' } });
  const response = { code: 20005, message: '密码错误', data: { id: 7, login: [{ name: 'editor' }] } };
  expect(report?.extra?.['parameters']).toEqual([
    { url: 'account/jwtauth' },
    { param: { type: '1' } },
    { response: { ...response, timestamp: '2021-09-03 14:05:09' } },
  ]);
  expect(Object.keys(parameters)).toHaveLength(5);

  Global.account.authorization = '';
  SentryUtil.setInterface(new CommonData(20005, '密码错误', null, null), '登录失败', {}, 'account/jwtauth');
  while (platform.reports.length === 1) await new Promise((done) => setTimeout(done, 10));
  expect(platform.reports[1]?.tags).toEqual({ userId: 'anonymous', userAlias: '', userTel: 'anonymous' });
  await platform.close();
});
