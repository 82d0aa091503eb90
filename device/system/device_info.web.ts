import { preference } from '~/device/storage/preferences';
import type { DeviceInfo } from './device_info';

const stored = preference<string>('deviceUuid');

/** The platform knows only phones, so the browser says that it is an Android phone, with a stored random id. */
export async function deviceInfo(): Promise<DeviceInfo> {
  const deviceUuid = stored.read() ?? Math.random().toString(16).slice(2).padEnd(16, '0');
  stored.write(deviceUuid);
  return { platform: 'android', device: '浏览器', deviceUuid, deviceOsVersion: '' };
}
