/*
 * Lets moderators count readers' comments by state, search them page by page and change their
 * state. The handlers work directly on the newsroom's shared comment list: an update writes to the
 * same objects that counting and listing filter, so the next request sees the change. Counting and
 * listing first put the library id through a check that accepts only 0.
 */
import { checked, type Endpoint, endpoint, Refusal } from '../endpoint';
import { type Comment, commentReply } from '../newsroom/comments';

/** The states in the order in which they are counted. */
const states = [0, 2, 3] as const;

const change = {
  repository_id: 'int',
  gid: 'text',
  media_id: 'int',
  title: 'text',
  content: 'text',
  owner_user_id: 'text|null',
  state: [2, 3, 11],
} as const;

function checkLibrary(id: number | undefined): void {
  if (id !== 0) throw new Refusal(400, 'only the comments of library 0 are moderated', 400);
}

/**
 * The line break keeps a word from matching across the end of the alias and the start of the
 * content. Case is ignored, and an empty word matches every comment.
 */
const holds = ({ content, publication }: Comment, word: string): boolean =>
  `${publication.content.alias}\n${content}`.toLowerCase().includes(word.toLowerCase());

/** Readers' comments and their moderation. */
export const comments = {
  'GET comment/count/{repo_id}': endpoint({ repo_id: 'int' }, ({ repo_id }, { newsroom }) => {
    checkLibrary(repo_id);
    const count = (state: number) => newsroom.comments.filter((one) => one.state === state).length;
    // The reply numbers the groups by position, not by stored state: comments in state 2 are
    // reported as 1 and those in state 3 as 2. Reordering the states would therefore change the
    // reply.
    return { comment_counts: states.map((state, index) => ({ state: index, count: count(state) })) };
  }),
  'POST comment/list': endpoint(
    { repo_id: 'int[]', keywords: 'text', state: states, offset: 'int', limit: [10] },
    ({ repo_id, keywords, state, offset }, { newsroom }) => {
      // An empty list or several ids become undefined, which the check refuses just like a wrong
      // id.
      checkLibrary(repo_id.length === 1 ? repo_id[0] : undefined);
      const found = newsroom.comments.filter((one) => one.state === state && holds(one, keywords));
      return { comments: found.slice(offset, offset + 10).map(commentReply) };
    },
  ),
  'POST comment/update': endpoint({ '[]': 'any' }, ({ '[]': changes }, { newsroom }) => {
    // The entries all go through the shape check before the loop starts, so if it throws on one of
    // them, no comment has been touched yet.
    const asked = (changes as unknown[]).map((one) => checked(change, one));
    if (asked.length === 0) throw new Refusal(400, 'no comment is named', 400);
    for (const { gid, state } of asked) {
      const comment = newsroom.comments.find((one) => one.gid === gid);
      if (!comment) throw new Refusal(40004, '评论不存在或已被删除');
      // Muting a reader doesn't change the comments that they have written.
      if (state === 11) comment.reader.isMuted = true;
      else comment.state = state;
    }
    return 'update succ';
  }),
} satisfies Record<string, Endpoint>;
