import type { PermissionAnswer } from '~/device/media/media_permissions';

/** Only Android needs a permission to save shared files. */
export const askForStorage = async (): Promise<PermissionAnswer> => 'granted';
