import { type OwnCall, Refusal } from '../endpoint';
import { now } from '../time';
import type { Person } from './people';
import type { Settings } from './settings';

type FileKind = 'image' | 'video' | 'audio' | 'pdf' | 'officedoc' | 'officeexcel' | 'officeppt' | 'project';

/** The content of a manuscript. `payload` is HTML for the series "imagetext", JSON for the others. */
export type Text = { payload: string; brief: string; style: string };

/** A manuscript, a file or a folder in somebody's repository. */
export type Piece = {
  id: number;
  owner: Person;
  /** The folder that contains it; undefined at the top level. */
  folder: Piece | undefined;
  alias: string;
  catalog: 'folder' | 'doc' | FileKind;
  /** The kind of a manuscript; "" for files and folders. */
  series: string;
  /** A function, because the text of a sample is only written when it is first read. */
  text: () => Text;
  /** 1 if it was written in the web console. */
  doc_source: number;
  url: string;
  thumb: string;
  size: number;
  /** Separated by spaces. */
  tags: string;
  /** Those publish settings that were saved. */
  settings: Partial<Settings> | undefined;
  isFavourite: boolean;
  created_at: number;
  updated_at: number;
  /** Counts the saved changes of a manuscript. */
  version: number;
  /** Its id in the bin, or 0 if it isn't there. */
  trash_id: number;
  log: { act: string; who: Person; data: string; at: number }[];
};
type New = Partial<Piece> & Pick<Piece, 'alias' | 'catalog'>;

const blank: Text = { payload: '', brief: '', style: '' };

export const newPiece = (id: number, owner: Person, created_at: number, given: New): Piece => ({
  id,
  owner,
  folder: undefined,
  series: '',
  text: () => blank,
  doc_source: 0,
  url: '',
  thumb: '',
  size: 0,
  tags: '',
  settings: undefined,
  isFavourite: false,
  created_at,
  updated_at: created_at,
  version: 1,
  trash_id: 0,
  log: [{ act: 'create', who: owner, data: '创建', at: created_at }],
  ...given,
});

export const hashOf = ({ id }: { id: number }): string => `m${id.toString(36)}`;

/** The person who does something, and the newsroom. */
type Actor = Pick<OwnCall, 'newsroom' | 'person'>;

/** Returns the piece with this id from the person's own repository. Throws if there is none of these kinds. */
export function pieceCalled({ newsroom, person }: Actor, id: number, ...catalogs: Piece['catalog'][]): Piece {
  const piece = newsroom.piecesOf(person).find((one) => one.id === id);
  if (!piece || (catalogs.length > 0 && !catalogs.includes(piece.catalog)))
    throw new Refusal(40004, '内容不存在或已被删除');
  return piece;
}

/** Returns the folder with this id, to put something into it. 0 stands for the top level, which is no folder. */
export function folderCalled(actor: Actor, id: number): Piece | undefined {
  if (id === 0) return undefined;
  const folder = pieceCalled(actor, id, 'folder');
  mustNotBeGone(folder);
  return folder;
}

/** Whether a piece is this folder or something inside it, at any depth. */
export const isIn = (piece: Piece | undefined, folder: Piece): boolean =>
  piece !== undefined && (piece === folder || isIn(piece.folder, folder));

/** Whether a piece, or a folder that contains it, is in the bin. */
export const isGone = (piece: Piece | undefined): boolean =>
  piece !== undefined && (piece.trash_id > 0 || isGone(piece.folder));

function named(alias: string): string {
  if (alias.trim() === '') throw new Refusal(40001, '名称不能为空');
  return alias;
}

/** Items in the bin can't be edited, copied or published, and nothing can be moved there. */
export function mustNotBeGone(piece: Piece): void {
  if (isGone(piece)) throw new Refusal(40004, '内容不存在或已被删除');
}

/** Changes a piece, and adds the change to its log. */
function change(piece: Piece, { person }: Actor, act: string, data: string, changes: Partial<Piece>): void {
  mustNotBeGone(piece);
  Object.assign(piece, changes, { updated_at: now() });
  piece.log.unshift({ act, who: person, data, at: piece.updated_at });
}

export function create(actor: Actor, given: New): Piece {
  const { newsroom, person } = actor;
  const piece = newPiece(newsroom.newId(), person, now(), { ...given, alias: named(given.alias) });
  newsroom.piecesOf(person).push(piece);
  return piece;
}

export function save(actor: Actor, piece: Piece, alias: string, text: Text): void {
  change(piece, actor, 'update', '修改了内容', { text: () => text, alias: named(alias), version: piece.version + 1 });
}

export function rename(actor: Actor, piece: Piece, alias: string): void {
  change(piece, actor, 'rename', `重命名：${piece.alias} → ${alias}`, { alias: named(alias) });
}

export function tag(actor: Actor, piece: Piece, tags: string): void {
  change(piece, actor, 'tag', tags ? `标签：${tags}` : '删除了标签', { tags });
}

export function setFavourite(piece: Piece, isFavourite: boolean): void {
  mustNotBeGone(piece);
  piece.isFavourite = isFavourite;
}

export function move(actor: Actor, piece: Piece, folder: Piece | undefined): void {
  if (isIn(folder, piece)) throw new Refusal(40005, '不能移动到自身或其子文件夹中');
  change(piece, actor, 'move', `移动到：${folder?.alias ?? '根目录'}`, { folder });
}

export function copy(actor: Actor, piece: Piece, folder: Piece | undefined): Piece {
  mustNotBeGone(piece);
  const { catalog, series, text, doc_source, url, thumb, size, tags, settings } = piece;
  const same = { catalog, series, text, doc_source, url, thumb, size, tags, settings };
  return create(actor, { ...same, alias: `${piece.alias}-副本`, folder });
}

export function discard(actor: Actor, piece: Piece): void {
  change(piece, actor, 'delete', '移入回收站', { trash_id: actor.newsroom.newId() });
}

/** Deletes an item of the bin for good; a folder with everything in it. */
export function destroy({ newsroom, person }: Actor, trash_id: number): void {
  const pieces = newsroom.piecesOf(person);
  const entry = pieces.find((piece) => piece.trash_id === trash_id);
  if (!entry || trash_id === 0) throw new Refusal(40004, '内容不存在或已被删除');
  pieces.splice(0, pieces.length, ...pieces.filter((piece) => !isIn(piece, entry)));
}
