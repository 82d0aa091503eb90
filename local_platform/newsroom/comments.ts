import type { Place } from './places';
import type { Publication } from './publications';

export type Reader = { user_id: string; alias: string; avatar: string; isMuted: boolean };

/** 0 waits, 2 stands below its piece, 3 is shielded */
export type CommentState = 0 | 2 | 3;

/** What a reader has written below a published piece. */
export type Comment = {
  id: number;
  gid: string;
  reader: Reader;
  content: string;
  state: CommentState;
  publication: Publication;
  /** Where the piece was read; absent when it was opened by a link. */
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
