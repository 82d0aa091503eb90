import { writeTime } from '../time';
import { hashOf, type Piece } from './pieces';

const isFolder = ({ catalog }: Piece): boolean => catalog === 'folder';

/** What folders and files have in common in replies. */
const common = (piece: Piece) => ({
  id: piece.id,
  alias: piece.alias,
  repository_id: piece.owner.repository_id,
  created_at: writeTime(piece.created_at),
  updated_at: writeTime(piece.updated_at),
  star: Number(piece.isFavourite),
  author_alias: piece.owner.alias,
  tags: piece.tags,
});

export const folderReply = (piece: Piece) => ({
  ...common(piece),
  parent_id: piece.folder?.id ?? 0,
  author: piece.owner.id,
  trash_id: piece.trash_id,
});

/** A file or manuscript, as lists show it and as other manuscripts hold it. */
export const fileReply = (piece: Piece) => ({
  ...common(piece),
  url: piece.url,
  thumb: piece.thumb,
  directory_id: piece.folder?.id ?? 0,
  catalog: piece.catalog,
  series: piece.series,
  brief: '',
  state: 1,
  live_id: '',
  video_value: 0,
  orientation: 0,
  reproduce: false,
  hashid: hashOf(piece),
  size: piece.size,
});

/** A manuscript with its text, with the keys of both forms in which the app reads it. */
export const manuscriptReply = (piece: Piece) => ({
  ...common(piece),
  hashid: hashOf(piece),
  directory_id: piece.folder?.id ?? 0,
  catalog: piece.catalog,
  series: piece.series,
  title: piece.alias,
  sub_title: '',
  style: piece.style,
  payload: piece.payload,
  // What was saved comes back, whichever of the two is read.
  payload_html: piece.payload,
  brief: piece.brief,
  state: 1,
  version: piece.version,
  doc_source: piece.doc_source,
  author: piece.owner.id,
  author_type: 1,
  permission: 0,
  reproduce: false,
  created_at: piece.created_at,
  publish_at: 0,
});

/** Folders and files apart, as most lists want them. */
export function listReply(pieces: Piece[], offset = 0, limit = Number.POSITIVE_INFINITY) {
  const files = pieces.filter((piece) => !isFolder(piece));
  return {
    folder: pieces.filter(isFolder).map(folderReply),
    file: { count: files.length, data: files.slice(offset, offset + limit).map(fileReply) },
  };
}
