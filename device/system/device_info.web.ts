import { preferences } from '~/device/storage/preferences';
import type { DeviceInfo } from './device_info';

/** The platform knows only phones, so the browser says that it is an Android phone, with a stored random id. */
export async function deviceInfo(): Promise<DeviceInfo> {
  const deviceUuid = preferences.read<string>('deviceUuid') ?? Math.random().toString(16).slice(2).padEnd(16, '0');
  preferences.write('deviceUuid', deviceUuid);
  return { platform: 'android', device: '浏览器', deviceUuid, deviceOsVersion: '' };
}
