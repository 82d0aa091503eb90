import { md5 } from 'js-md5';
import type { DownloadOptions } from '~/device/network/download';
import { files } from '~/device/storage/files';
import { preference } from '~/device/storage/preferences';

/** A longer file name is replaced by its hash, because phones limit the length. */
const LONGEST = 150;

/** The path for the copy of a document, named by the last part of its address; undefined if that is empty. */
export function pathOf(url: string | null): string | undefined {
  const name = url?.includes('/') ? url.split('/').pop() : undefined;
  if (!name || name === '.' || name === '..') return undefined;
  return `Download/${name.length > LONGEST ? md5(name) : name}`;
}

/** The addresses of all copies by path. Only their hashes, because an address may contain a token. */
const origins = preference<Record<string, string>>('documents');

/** Whether the copy at a path is complete and comes from this address. */
export const hasDocument = async (path: string, url: string): Promise<boolean> =>
  origins.read()?.[path] === md5(url) && files.exists('temporary', path);

/** Downloads a document to its path. Returns false if it could not be downloaded or stored. */
export async function loadDocument(path: string, url: string, options: DownloadOptions): Promise<boolean> {
  const partial = `coming/${md5(url)}`;
  if (!(await files.download(url, 'temporary', partial, options))) return false;
  // First, or an old copy from another address could be taken for the new one if the app ends now.
  await files.remove('temporary', path);
  origins.write({ ...origins.read(), [path]: md5(url) });
  return files.rename('temporary', partial, path).then(
    () => true,
    () => false,
  );
}
