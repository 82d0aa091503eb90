import type { OwnCall } from '../endpoint';
import { fileReply, folderReply } from './piece_replies';
import { isGone, type Piece } from './pieces';
import { placeReply } from './place_replies';
import { isWithin } from './places';
import { isPublished } from './publications';

type Wanted = { q: string; offset: number; limit: number; catalog?: string | undefined };

/** Finds pieces and folders by name: first in the person's own repository, then in each library with hits. */
export function searchMedia({ newsroom, person }: OwnCall, { q, offset, limit, catalog }: Wanted) {
  const isNamed = ({ alias }: { alias: string }) => alias.includes(q);
  const isMeant = (piece: Piece) =>
    piece.catalog !== 'folder' && (!catalog || piece.catalog === catalog) && isNamed(piece);
  const hits = (alias: string, repoid: number, files: Piece[], folders: object[]) => ({
    alias,
    repoid,
    media: { count: files.length, data: files.slice(offset, offset + limit).map(fileReply) },
    directory: { count: folders.length, data: folders.slice(offset, offset + limit) },
  });

  const own = newsroom.piecesOf(person).filter((piece) => !isGone(piece));
  const folders = own.filter((piece) => piece.catalog === 'folder' && isNamed(piece)).map(folderReply);
  const libraries = newsroom.places
    .filter((place) => place.type === 'library')
    .map((library) => {
      const filed = newsroom.publications.filter((one) => one.library === library && isPublished(one));
      const files = filed.map(({ id, content }) => ({ ...content, id })).filter(isMeant);
      const categories = newsroom.places.filter((one) => one.type === 'category' && isWithin(one, library.id));
      return hits(library.alias, library.id, files, categories.filter(isNamed).map(placeReply));
    });
  return [
    hits('我的内容', person.repository_id, own.filter(isMeant), folders),
    ...libraries.filter(({ media, directory }) => media.count + directory.count > 0),
  ];
}
