import type { DownloadOptions } from '~/device/network/download';
import { files } from '~/device/storage/files';
import { md5 } from '~/device/storage/md5';
import { preferences } from '~/device/storage/preferences';

const hash = (text: string) => md5(new TextEncoder().encode(text).buffer);

/** The most that phones allow a name to have, with room to spare. */
const LONGEST = 150;

/** Where the copy of a document lies: below the last part of its address. Nothing when the address has none. */
export function placeOf(url: string | null): string | undefined {
  const name = url?.includes('/') ? url.split('/').pop() : undefined;
  if (!name || name === '.' || name === '..') return undefined;
  return `Download/${name.length > LONGEST ? hash(name) : name}`;
}

/** The addresses that copies came from, as hashes: they can hold a token. */
const KEY = 'documents';
const origins = () => preferences.read<Record<string, string>>(KEY) ?? {};

/** Whether the copy at a place came whole and from this address. */
export const hasDocument = async (place: string, url: string): Promise<boolean> =>
  origins()[place] === hash(url) && files.exists('temporary', place);

/** Loads a document to its place. Of one that does not come whole nothing stays; false then. */
export async function loadDocument(place: string, url: string, options: DownloadOptions): Promise<boolean> {
  const coming = `coming/${hash(url)}`;
  if (!(await files.download(url, 'temporary', coming, options))) return false;
  await files.remove('temporary', place);
  preferences.write(KEY, { ...origins(), [place]: hash(url) });
  await files.rename('temporary', coming, place);
  return true;
}
