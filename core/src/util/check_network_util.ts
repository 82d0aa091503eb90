import { connectivity } from '~/device/connectivity';

/** Whether the phone has mobile data or Wi-Fi; not whether a server can be reached. */
export async function checkNetwork(): Promise<boolean> {
  const kind = await connectivity().catch(() => 'none');
  return kind === 'mobile' || kind === 'wifi';
}
