import { act, screen, userEvent } from '@testing-library/react-native';
import { Camera, CameraView, PermissionStatus } from 'expo-camera';
import { Linking } from 'react-native';
import { UserService } from '~/core/src/services/ui/user_service';
import { Application } from '~/KelvoTeamApp/routers/application';
import { bringApp } from '~/tests/app_state';
import { showPages } from '~/tests/show_pages';
import ScanPage from './scan_page';

const permission = (granted: boolean) => ({
  granted,
  status: granted ? PermissionStatus.GRANTED : PermissionStatus.DENIED,
  canAskAgain: false,
  expires: 'never' as const,
});

async function open(isCameraAllowed: boolean) {
  jest.spyOn(Camera, 'requestCameraPermissionsAsync').mockResolvedValue(permission(isCameraAllowed));
  await showPages({ '/': ScanPage, '/notice': () => null });
}
const camera = () => screen.UNSAFE_queryByType(CameraView);
const see = (data: string) => act(async () => void camera()?.props['onBarcodeScanned']({ data }));

test('a refused camera can be allowed in the settings', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  jest.spyOn(Camera, 'getCameraPermissionsAsync').mockResolvedValue(permission(true));
  await open(false);
  expect(camera()).toBeNull();
  await userEvent.press(screen.getByText('去开启'));
  expect(openSettings).toHaveBeenCalled();
  await act(async () => bringApp('active'));
  expect(camera()).not.toBeNull();
  expect(screen.queryByText('去开启')).toBeNull();
});

test('codes are asked about one at a time, and a refused one not again for two seconds', async () => {
  let refuse = () => {};
  const ask = jest.spyOn(UserService, 'scanLogin').mockImplementation(
    () =>
      new Promise((answer) => {
        refuse = () => answer({ ok: false, code: -1, message: '', data: null });
      }),
  );
  let passed = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => Date.now() + passed);
  const asked = () => ask.mock.calls.map(([params]) => params?.['auth_key']);
  await open(true);
  await see('qrcode_login:one');
  await see('qrcode_login:one');
  await see('qrcode_login:two');
  expect(asked()).toEqual(['one']);
  await act(async () => refuse());
  passed = 1000;
  await see('qrcode_login:one');
  expect(asked()).toEqual(['one']);
  passed = 2000;
  await see('qrcode_login:one');
  expect(asked()).toEqual(['one', 'one']);
  await act(async () => refuse());
  await see('qrcode_login:two');
  expect(asked()).toEqual(['one', 'one', 'two']);
});

test('the camera is off below another page, and the code in view is checked again afterwards', async () => {
  let reply = (_: object) => {};
  const ask = jest.spyOn(UserService, 'scanLogin').mockImplementation(
    () =>
      new Promise((done) => {
        reply = done as typeof reply;
      }),
  );
  ask.mockClear();
  await open(true);
  await see('qrcode_login:one');
  await act(async () => void Application.push('/notice' as '/'));
  expect(camera()).toBeNull();
  // The reply must not open the confirmation above the notice.
  await act(async () => reply({ ok: true, data: { status: 1 } }));
  expect(Application.current()).toBe('/notice');
  await act(async () => Application.popUntil('/'));
  await see('qrcode_login:one');
  expect(ask).toHaveBeenCalledTimes(2);
});
