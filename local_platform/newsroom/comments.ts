import type { Place } from './places';
import type { Publication } from './publications';

export type Reader = { user_id: string; alias: string; avatar: string; isMuted: boolean };

/** 0 not yet checked, 2 visible to readers, 3 hidden */
export type CommentState = 0 | 2 | 3;

/** A reader's comment on a publication. */
export type Comment = {
  id: number;
  gid: string;
  reader: Reader;
  content: string;
  state: CommentState;
  publication: Publication;
  /** The list from which the reader opened the publication; undefined if they opened a link. */
  list: Place | undefined;
  created_at: number;
};

export const commentReply = ({ id, gid, reader, content, state, publication, list, created_at }: Comment) => ({
  id,
  gid,
  owner_user: { user_id: reader.user_id, alias: reader.alias, avatar: reader.avatar },
  comment_type: 1,
  catalog: publication.content.catalog,
  series: publication.content.series,
  media_id: publication.id,
  content,
  state,
  title: publication.content.alias,
  ...(list && { list_id: list.id, list_alias: list.alias }),
  created_at,
  repo_id: publication.library.id,
});
