import type { PermissionAnswer } from '~/device/media/media_permissions';

/** To write among the phone's shared files needs no permission here; see the Android file. */
export const askForStorage = async (): Promise<PermissionAnswer> => 'granted';
