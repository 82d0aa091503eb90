/*
 * Manages what a person keeps: folders and files, favourites, the bin, change logs, and the fate
 * of submitted pieces. Requests name pieces by id; handlers that receive a repository id mostly
 * check its ownership first, then resolve the ids and pass the pieces to the newsroom's functions.
 * Listings filter the person's pieces afresh for each request, so they reflect earlier changes at
 * once. Submissions are found the other way round, by searching the publications for those whose
 * source is the piece.
 */
import { checked, type Endpoint, endpoint, type OwnCall, Refusal } from '../endpoint';
import { meets } from '../newsroom/piece_filter';
import { fileReply, listReply } from '../newsroom/piece_replies';
import {
  copy,
  create,
  destroy,
  discard,
  folderCalled,
  isGone,
  move,
  type Piece,
  pieceCalled,
  rename,
  setFavourite,
  tag,
} from '../newsroom/pieces';
import { publicationCalled } from '../newsroom/publications';
import { writeTime } from '../time';

/** Throws if one of these repositories isn't the person's own. */
function mustOwn({ person }: OwnCall, ...ids: number[]): void {
  // One foreign id among several is enough to refuse the whole request.
  if (ids.some((id) => id !== person.repository_id)) throw new Refusal(40003, '没有该内容库的权限');
}

const kind = { resource_type: ['media', 'directory'] } as const;
const several = { media_ids: 'int[]?', dir_ids: 'int[]?' } as const;
const one = { repository_id: 'int', id: 'int' } as const;
const logged = { repository_id: 'int', mid: 'int' } as const;
/**
 * Either list may be missing, in which case it counts as empty.
 */
type Several = { media_ids: number[] | undefined; dir_ids: number[] | undefined };

/** The files and folders with the ids in a request. */
const piecesCalled = (call: OwnCall, { media_ids = [], dir_ids = [] }: Several): Piece[] => [
  ...media_ids.map((id) => pieceCalled(call, id)),
  ...dir_ids.map((id) => pieceCalled(call, id, 'folder')),
];

/**
 * Array.sort works in place, so the handlers apply this to the result of a filter, which is a new
 * array.
 */
const newestFirst = (a: Piece, b: Piece) => b.updated_at - a.updated_at;

/** The person's own repository, favourites and bin. */
export const myContent = {
  'GET private/medias': endpoint(
    { where: 'text', offset: 'int?', limit: 'int?' },
    ({ where, offset, limit }, { newsroom, person }) => {
      // Turns the condition into a test once, before the pieces are gone through.
      const isWanted = meets(where);
      // A folder in the bin can still be opened.
      const isThere = where.includes('directory_id')
        ? (piece: Piece) => piece.trash_id === 0
        : (piece: Piece) => !isGone(piece);
      const found = newsroom.piecesOf(person).filter((piece) => isThere(piece) && isWanted(piece));
      return listReply(found.sort(newestFirst), offset, limit);
    },
  ),
  'POST private/dir/add': endpoint(
    { alias: 'text', parent_id: 'int', repository_id: 'int' },
    ({ alias, parent_id, repository_id }, call) => {
      // Must come before creating, so that a refused request leaves no folder behind.
      mustOwn(call, repository_id);
      create(call, { alias, catalog: 'folder', folder: folderCalled(call, parent_id) });
    },
  ),
  'POST private/file/move': endpoint(
    { ...several, parent_id: 'int', repository_id: 'int', target_parent_id: 'int', target_repository_id: 'int' },
    (given, call) => {
      // Both ends are checked, so nothing can be moved out of or into a repository that isn't the
      // person's own.
      mustOwn(call, given.repository_id, given.target_repository_id);
      const folder = folderCalled(call, given.target_parent_id);
      // The pieces are all looked up before the first one is moved. If a lookup throws, nothing
      // has been moved; deleting and the favourites rely on the same order.
      for (const piece of piecesCalled(call, given)) move(call, piece, folder);
    },
  ),
  'POST private/file/delete': endpoint({ ...several, repository_id: 'int', parent_id: 'int' }, (given, call) => {
    mustOwn(call, given.repository_id);
    for (const piece of piecesCalled(call, given)) discard(call, piece);
  }),
  'POST private/repo/{repository_id}/file/rename/{id}': endpoint({ ...one, ...kind, info: 'any' }, (given, call) => {
    mustOwn(call, given.repository_id);
    // The endpoint accepts any info, so its shape is checked here before the alias is used.
    rename(call, pieceCalled(call, given.id), checked({ alias: 'text' }, given.info).alias);
  }),
  'POST private/repo/{repository_id}/file/update/{id}': endpoint(
    { repository_id: 'text', id: 'text', tags: 'text', ...kind },
    (given, call) => {
      // This request sends its ids as text. Text that isn't a number becomes NaN, which equals no
      // repository id and is therefore refused.
      mustOwn(call, Number(given.repository_id));
      tag(call, pieceCalled(call, Number(given.id)), given.tags);
    },
  ),
  'POST private/repo/{repository_id}/media/paste/{id}': endpoint({ ...one, parent_id: 'int' }, (given, call) => {
    mustOwn(call, given.repository_id);
    copy(call, pieceCalled(call, given.id), folderCalled(call, given.parent_id));
  }),
  /** The changes of an own piece, or of a publication in a library. */
  'GET private/repo/{repository_id}/file/log/{mid}': endpoint({ ...logged, ...kind }, (given, call) => {
    const { repository_id, mid } = given;
    // The repository decides what mid means: in a library it is the id of a publication, elsewhere
    // that of an own piece. The ownership check is for the second case, since a library is never
    // the person's own repository.
    const isInLibrary = call.newsroom.places.some((place) => place.type === 'library' && place.id === repository_id);
    if (!isInLibrary) mustOwn(call, repository_id);
    const { log } = isInLibrary ? publicationCalled(call.newsroom, mid).content : pieceCalled(call, mid);
    return log.map(({ act, who, data, at }) => ({
      act,
      user_uuid: who.uid,
      resource_id: String(mid),
      resource_type: given.resource_type,
      msg: '',
      data,
      state: 1,
      time: writeTime(at),
      alias: who.alias,
      avatar: who.avatar,
    }));
  }),
  'GET collector/list': endpoint(
    { where: 'text', offset: 'int', limit: ['20'] },
    ({ where, offset }, { newsroom, person }) => {
      const isWanted = meets(where);
      // A favourite that is gone keeps its mark but isn't listed.
      const found = newsroom.piecesOf(person).filter((one) => one.isFavourite && !isGone(one) && isWanted(one));
      return listReply(found.sort(newestFirst), offset, 20);
    },
  ),
  /** Where a piece was submitted, and the result: 1 rejected, 2 not yet decided, 3 passed. */
  'GET private/repo/{repository_id}/media/commits/{mid}': endpoint(logged, (given, call) => {
    mustOwn(call, given.repository_id);
    const piece = pieceCalled(call, given.mid);
    // Compares the piece itself and not its id, and yields one entry for every place where it was
    // submitted. State 14 is reported as 2 and state 17 as 1; other states, including 16 for
    // withdrawn ones, become 3.
    const publications = call.newsroom.publications.filter(({ source }) => source === piece);
    return publications.map(({ library, category, state }) => ({
      repository_id: library.id,
      repository_catalog: library.catalog,
      repository_alias: library.alias,
      state: { 14: 2, 17: 1 }[state as number] ?? 3,
      path: category ? [{ id: category.id, alias: category.alias }] : [],
    }));
  }),
  /** The person's pieces that are published, or that were withdrawn. */
  'GET private/media/published': endpoint(
    { state: ['15,19', '16'], offset: 'int', limit: ['20'] },
    ({ state, offset }, { newsroom, person }) => {
      // The state is looked for inside the request's text: '15,19' contains '15' and '19', but not
      // '16'. Publications marked as deleted are left out, as are those whose source piece is
      // gone.
      const own = newsroom.publications.filter(
        (one) =>
          one.source.owner === person &&
          state.includes(String(one.state)) &&
          !one.withdrawn?.isDeleted &&
          !isGone(one.source),
      );
      // Keyed by source piece, so a piece with several matching publications appears once. The
      // last publication sets its state: 15 followed by 19 gives 19. The piece keeps the position
      // of its first publication.
      const states = new Map(own.map((one) => [one.source, one.state]));
      const found = [...states].map(([piece, now]) => ({ ...fileReply(piece), state: now }));
      return { count: found.length, data: found.slice(offset, offset + 20) };
    },
  ),
  'POST collector/add': endpoint(several, (given, call) => {
    for (const piece of piecesCalled(call, given)) setFavourite(piece, true);
  }),
  'POST collector/delete': endpoint(several, (given, call) => {
    for (const piece of piecesCalled(call, given)) setFavourite(piece, false);
  }),
  'GET trash/list': endpoint({ offset: 'int', limit: ['30'] }, ({ offset }, { newsroom, person }) =>
    listReply(
      newsroom
        .piecesOf(person)
        .filter((one) => one.trash_id > 0)
        .sort(newestFirst),
      offset,
      30,
    ),
  ),
  'POST trash/delete': endpoint({ ids: 'int[]' }, ({ ids }, call) => {
    // Hands over bare ids, unlike the handlers above, which resolve them to pieces first.
    for (const id of ids) destroy(call, id);
  }),
} satisfies Record<string, Endpoint>;
