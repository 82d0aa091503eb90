import { connectivity } from '~/device/network/connectivity';

/** Whether the phone has a network; not whether a server can be reached. */
export const checkNetwork = async (): Promise<boolean> => (await connectivity().catch(() => 'none')) !== 'none';
