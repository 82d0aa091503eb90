/*
 * Writes publications as replies: as an article for readers, as the settings of an article, and as
 * a row for the staff. Text and settings come from `content`, the copy made on submission, while
 * `source` supplies the owner and the id of the original piece. `articleReply` puts the
 * publication's id into the copy first, so that the id and hash in the reply belong to the
 * publication and not to the piece.
 */
import { writeTime } from '../time';
import { manuscriptReply } from './piece_replies';
import { hashOf, type Piece } from './pieces';
import { isPublished, type Publication } from './publications';
import { settingsOf } from './settings';

/**
 * Counters that `metaReply` sends as "0". The settings are spread after them, so a setting of the
 * same name, such as `ad`, wins.
 */
const numbers = ['ad', 'collect_num', 'forward_num', 'ori_read_count', 'ori_thumbup_count', 'star_num', 'view_num'];

/** A publication as readers see it. */
export const articleReply = (publication: Publication) => ({
  ...manuscriptReply({ ...publication.content, id: publication.id }),
  source_id: publication.source.id,
  author: settingsOf(publication.content).author,
  permission: '',
  publish_at: publication.updated_at,
});

/** The settings of an article. All values are strings. */
export function metaReply(content: Piece) {
  const settings = settingsOf(content);
  // Saving the source gives it a new text function, while the copy keeps the one it was submitted
  // with.
  const { payload, brief } = content.text();
  return {
    ...Object.fromEntries(numbers.map((name) => [name, '0'])),
    ...settings,
    series: content.series,
    payload,
    brief,
    online_time: settings.online_time || '0',
    offline_time: settings.offline_time || '0',
    commit_user_id: content.owner.uid,
    commit_user_name: content.owner.alias,
  };
}

/** 1 published, 3 in review, others not published */
const publishState = (publication: Publication) => (isPublished(publication) ? 1 : publication.state === 14 ? 3 : 0);

/** A publication in the list of its category, or in the bin of its library. */
export function filedReply(publication: Publication) {
  // `withdrawn` is undefined unless the publication was withdrawn, and then the four `retract_`
  // fields are undefined as well.
  const { id, source, content, category, state, submitted_at, updated_at, withdrawn } = publication;
  const settings = settingsOf(content);
  // The second time also serves as `pub_time`, but only while the publication counts as published;
  // otherwise that field is "".
  const [commit_time, time] = [writeTime(submitted_at), writeTime(updated_at)];
  // Derived from the id, so the numbers stay the same in every reply and below 9000. The shifts
  // divide and round down: id 1000 gives 1000 views, 62 stars, 31 shares, 15 comments and 7
  // collections.
  const readers = (id * 37) % 9000;
  return {
    id,
    source_id: source.id,
    alias: settings.title,
    head_title: settings.head_title,
    sub_alias: settings.sub_title,
    author: settings.author,
    author_id: source.owner.id,
    author_alias: source.owner.alias,
    editor: settings.duty_editor,
    series: content.series,
    catalog: source.catalog,
    source: settings.source,
    summary: settings.summary,
    keywords: settings.keywords,
    emoji: settings.emoji,
    statement: settings.statement === 'true',
    comment_available: settings.comment_available === 'true',
    style: settings.style,
    relation_news: settings.relation_news,
    ad: Number(settings.ad),
    online_time: Number(settings.online_time),
    offline_time: Number(settings.offline_time),
    hashid: hashOf(publication),
    state,
    publish_state: publishState(publication),
    is_relate: Number(publication.isReference),
    category_id: category?.id ?? 0,
    category_alias: category?.alias ?? '',
    ViewCount: readers,
    StarCount: readers >> 4,
    CommentCount: readers >> 6,
    ShareCount: readers >> 5,
    CollectCount: readers >> 7,
    commit_time,
    created_at: commit_time,
    updated_at: time,
    pub_time: isPublished(publication) ? time : '',
    pub_author: source.owner.id,
    publish_author_alias: source.owner.alias,
    retract_time: withdrawn && writeTime(withdrawn.at),
    retract_author: withdrawn?.by.id,
    retract_author_alias: withdrawn?.by.alias,
    retract_state: withdrawn && Number(withdrawn.isDeleted),
  };
}
