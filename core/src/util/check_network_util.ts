import { connectivity } from '~/device/network/connectivity';

/** Whether the phone is connected to a network. A server may still be unreachable. */
export const checkNetwork = async (): Promise<boolean> => (await connectivity().catch(() => 'none')) !== 'none';
