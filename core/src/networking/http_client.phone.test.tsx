import { UserService } from '~/core/src/services/ui/user_service';
import { livePlatform } from '~/tests/live_platform';

test('a phone is told to store no reply, which would outlast a sign-out', async () => {
  const platform = await livePlatform();
  await UserService.getUserInfo();
  const [request] = platform.sent('GET user/self/info');
  expect(request?.headers['cache-control']).toContain('no-store');
  await platform.close();
});
