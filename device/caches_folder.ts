import { Paths } from 'expo-file-system';

/** For databases that can be had again: the system may delete them, and no backup takes them along. */
export const cachesFolder: string | undefined = Paths.cache.uri;
