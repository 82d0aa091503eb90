import { act, screen, userEvent } from '@testing-library/react-native';
import * as phone from '~/device/media/media_permissions';
import { showPages } from '~/tests/show_pages';
import { PermissionHelper } from './permission_util';

jest.mock('~/device/media/media_permissions', () => ({
  askForMedia: jest.fn(),
  openAppSettings: jest.fn(async () => {}),
}));

beforeEach(() => showPages({ '/': () => null }));

test.each([
  ['granted', true, false],
  ['denied', false, false],
  ['settings', false, true],
] as const)('the answer %s: allowed %s, the way to the settings shows %s', async (answer, isAllowed, hasDialog) => {
  jest.mocked(phone.askForMedia).mockResolvedValue(answer);
  await act(async () => expect(await PermissionHelper.initImagePermission()).toBe(isAllowed));
  expect(screen.queryByText('请先至设置内开启相机/存储/麦克风权限') !== null).toBe(hasDialog);
  if (!hasDialog) return;
  await userEvent.press(screen.getByText('去开启'));
  expect(phone.openAppSettings).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('去开启')).toBeNull();
});
