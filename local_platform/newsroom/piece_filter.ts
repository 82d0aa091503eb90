import { Refusal } from '../endpoint';
import type { Piece } from './pieces';

const readers: Record<string, (piece: Piece) => string | number> = {
  state: () => 1,
  catalog: (piece) => piece.catalog,
  directory_id: (piece) => piece.folder?.id ?? 0,
  resource_type: (piece) => (piece.catalog === 'folder' ? 'directory' : 'media'),
};

/**
 * Parses a filter such as "state__in:1|3,catalog:image,directory_id:0", where all conditions must be met. Folders are
 * only found if the filter is empty or has a directory_id, and then with any catalog.
 */
export function meets(where: string): (piece: Piece) => boolean {
  const conditions = (where ? where.split(',') : []).map((condition) => {
    const [, field = '', several, value = ''] = /^(\w+?)(__in)?:(.*)$/.exec(condition) ?? [];
    const read = readers[field];
    if (!read) throw new Refusal(400, `where knows no ${condition}`, 400);
    return { field, read, wanted: several ? value.split('|') : [value] };
  });
  const isAboutFolders = conditions.length === 0 || conditions.some(({ field }) => field === 'directory_id');
  return (piece) =>
    (isAboutFolders || piece.catalog !== 'folder') &&
    conditions.every(
      ({ field, read, wanted }) =>
        (field === 'catalog' && piece.catalog === 'folder') || wanted.includes(String(read(piece))),
    );
}
