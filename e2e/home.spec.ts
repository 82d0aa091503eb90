import { expect, test } from './test';

test('a sign-in sets off what the home page needs', async ({ signedIn: page, platform }) => {
  await expect(page.getByRole('tab', { name: '订阅' })).toBeVisible();
  await expect.poll(() => platform.sent('notice/jpushregister')).toHaveLength(1);
  expect(platform.sent('system/version')[0]?.query).toEqual({ platform: 'android', version: '2.3.1' });
  expect(platform.sent('user/self/info')[0]?.query).toEqual({});
  expect(platform.sent('repository/info')[0]?.query).toEqual({ type: 'private' });
  expect(platform.sent('notice/jpushregister')[0]?.body).toEqual({ registration_id: expect.stringMatching(/^\w+$/) });
});
