/*
 * Turns pieces of a repository into replies. `listReply` separates folders from files and gives
 * each its own format, while `manuscriptReply` extends the file format with the text and some
 * publish settings. Articles for readers are built on `manuscriptReply` too, so a field changed
 * here also changes there.
 */
import { writeTime } from '../time';
import { hashOf, type Piece } from './pieces';
import { settingsOf } from './settings';

const isFolder = ({ catalog }: Piece): boolean => catalog === 'folder';

export const folderReply = (piece: Piece) => ({
  id: piece.id,
  alias: piece.alias,
  parent_id: piece.folder?.id ?? 0,
  repository_id: piece.owner.repository_id,
  author: piece.owner.id,
  created_at: writeTime(piece.created_at),
  updated_at: writeTime(piece.updated_at),
  star: Number(piece.isFavourite),
  author_alias: piece.owner.alias,
  tags: piece.tags,
  trash_id: piece.trash_id,
});

/** A file or manuscript in lists. Manuscripts store their pictures and videos in the same format. */
export const fileReply = (piece: Piece) => ({
  id: piece.id,
  url: piece.url,
  thumb: piece.thumb,
  alias: piece.alias,
  directory_id: piece.folder?.id ?? 0,
  repository_id: piece.owner.repository_id,
  catalog: piece.catalog,
  series: piece.series,
  brief: '',
  tags: piece.tags,
  state: 1,
  live_id: '',
  video_value: 0,
  orientation: 0,
  reproduce: false,
  created_at: writeTime(piece.created_at),
  updated_at: writeTime(piece.updated_at),
  star: Number(piece.isFavourite),
  author_alias: piece.owner.alias,
  hashid: hashOf(piece),
  size: piece.size,
});

/** A manuscript with its text. */
export function manuscriptReply(piece: Piece) {
  // This may write a sample's text for the first time. `fileReply` doesn't call it, which keeps
  // lists quick.
  const { payload, brief } = piece.text();
  // Only the settings named here reach the reply.
  const { title, sub_title, style, summary, keywords, source, source_url } = settingsOf(piece);
  return {
    ...fileReply(piece),
    ...{ title, sub_title, style, summary, keywords, source, source_url },
    payload,
    // Some pages of the app read this field, others `payload`.
    payload_html: payload,
    brief,
    version: piece.version,
    doc_source: piece.doc_source,
    author: piece.owner.id,
    author_type: 1,
    permission: 0,
    created_at: piece.created_at,
    publish_at: 0,
  };
}

/** A page of files, with all folders beside them. */
export function listReply(pieces: Piece[], offset = 0, limit = Number.POSITIVE_INFINITY) {
  // The count is taken before the page is cut, so 25 files with offset 20 and limit 10 give five
  // files and a count of 25. Folders aren't cut and come with every page.
  const files = pieces.filter((piece) => !isFolder(piece));
  return {
    folder: pieces.filter(isFolder).map(folderReply),
    file: { count: files.length, data: files.slice(offset, offset + limit).map(fileReply) },
  };
}
