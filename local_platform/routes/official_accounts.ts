/*
 * Shows what official accounts have submitted, from articles and comments to applications for an
 * account, and takes the decisions on it. Everything rests on the newsroom's one list of
 * submissions: lists, counts and notices filter or slice it, and decisions change its items, so
 * later replies show the new status. Most kinds share the same handlers, built once per content
 * type, while comments and account applications have decision endpoints of their own. An item
 * under approval is tied to a node, and the app must send that node's id back when it decides.
 */
import type { Id } from '~/core/src/models/model';
import { type Endpoint, endpoint, type OwnCall, Refusal } from '../endpoint';
import { accountGroups } from '../newsroom/sample_submissions';
import { applicationReply, infoReply, programme, recordReply, topicReply } from '../newsroom/submission_replies';
import { ContentType, decideOn, type Submission, submissionCalled, turnIn } from '../newsroom/submissions';
import { pageFor } from './previews';

/**
 * Builds a list entry from the fields that all kinds share and those of the item's own kind.
 */
const row = (one: Submission) => {
  const { type, account, topic } = one;
  const common = {
    mp_uid: account.uid,
    mp_name: account.name,
    mp_logo: account.logo,
    workflow_id: one.workflow_id,
    status: one.status,
    commit_time: one.commit_time,
  };
  // Undefined when it is nobody's turn.
  const node_id = turnIn(one)?.id;
  const { title, series, hash_id, approval_type, commit_id } = one;
  // The extra fields are built for every kind, but only the entry for the item's type is used. A
  // new content type needs an entry here, or its rows carry just the common fields.
  const special = {
    [ContentType.content]: { title, series, hash_id, node_id, topic_alias: topic },
    [ContentType.comment]: { title, series, content: one.comment },
    [ContentType.topic]: { topic_id: 1, approval_type, commit_id, node_id, topic_alias: topic },
    [ContentType.activity]: { title, series: 'h5', hash_id, node_id, topic_id: 1, topic_alias: topic },
    [ContentType.questionnaire]: { title, hash_id, node_id },
    [ContentType.account]: {
      mp_type: account.type,
      record_type: 1,
      mp_permission: one.permission,
      comment_available: one.comment_available,
    },
  };
  return { ...common, ...special[type] };
};

type Wanted = { group_id: Id; content_type: string; offset: number; keyword: string; limit?: string };

/**
 * A missing or empty group lets every submission through.
 */
const isIn = (group_id: Id | undefined) => (one: Submission) => !group_id || one.account.group === group_id;

/** A page of ten items. The app only sends the limit for some kinds. */
function page({ newsroom }: OwnCall, given: Wanted, isWanted: (one: Submission) => boolean) {
  // Kinds 1, 4 and 5 must come with a limit of '10' and the others without it. A request for kind
  // 1 that has no limit is refused, and so is one for kind 0 with '10'.
  const saysLimit = ['1', '4', '5'].includes(given.content_type);
  if (saysLimit !== (given.limit === '10')) throw new Refusal(400, 'limit does not fit content_type', 400);
  // The fields are joined into one text, where missing ones count as empty, so the keyword may
  // occur in any of them. An empty keyword matches everything. The count is taken after both
  // filters and before the page is cut.
  const found = newsroom.submissions
    .filter((one) => String(one.type) === given.content_type && isIn(given.group_id)(one) && isWanted(one))
    .filter((one) => [one.title, one.account.name, one.topic, one.comment].join(' ').includes(given.keyword));
  return { count: found.length, data: found.slice(given.offset, given.offset + 10).map(row) };
}

const list = { group_id: 'id', offset: 'int', keyword: 'text', limit: 'text?' } as const;

/** The endpoint for decisions about one kind. */
const check = (type: Submission['type']) =>
  endpoint(
    { workflow_id: 'text', node_id: 'id', status: [2, 3], msg: 'text?', content_type: [type] },
    ({ workflow_id, node_id, status, msg }, { newsroom, person }) => {
      const submission = submissionCalled(newsroom, workflow_id);
      // The decision must name the node whose turn it is now. If the approval has moved on since
      // the app loaded the item, or has ended, the ids differ and the decision is refused before
      // anything changes.
      if (turnIn(submission)?.id !== node_id) throw new Refusal(60006, '');
      // An empty msg is accepted; only a missing one is refused. Passing an item needs none.
      if (status === 2 && msg === undefined) throw new Refusal(400, 'a rejection has a msg', 400);
      // Status 3 passes an item here, while the endpoint for comments takes state 2 as passing.
      // The two must not be merged without converting the value.
      decideOn(submission, person, status === 3, msg ?? '');
    },
  );

/** The endpoint for the progress of one kind's approvals. */
const record = (type: Submission['type']) =>
  endpoint({ workflow_id: 'text', mp_uid: 'text' }, ({ workflow_id }, { newsroom }) => {
    const submission = submissionCalled(newsroom, workflow_id);
    // The workflow id alone would find an item of any kind, so the kind is compared with the one
    // that the route stands for.
    if (submission.type !== type) throw new Refusal(400, 'an item of another kind', 400);
    return recordReply(submission);
  });

/** The content of an item, by its hash id. */
const info = endpoint({ hash_id: 'text' }, ({ hash_id }, { newsroom }) => {
  const submission = newsroom.submissions.find((one) => one.hash_id === hash_id);
  if (!submission) throw new Refusal(30001, '内容不存在或已删除');
  // Only live broadcasts have a page to open; the others get an empty address.
  return infoReply(submission, submission.series === 'live' ? pageFor(newsroom, programme(submission)) : '');
});

/** The notice about an item. */
const noticeOf = (one: Submission) => ({
  mp_uid: one.account.uid,
  mp_name: one.account.name,
  workflow_id: one.workflow_id,
  ...(one.type === ContentType.topic && { approval_type: one.approval_type }),
  status: one.status,
  state: 1,
  content_type: one.type,
  created_time: one.commit_time,
  need_check: one.status === 1,
  msg: {
    hash_id: one.hash_id,
    ...(one.type !== ContentType.comment && one.type !== ContentType.account && { node_id: turnIn(one)?.id }),
    topic_id: 1,
    title: one.type === ContentType.topic ? one.topic : one.type === ContentType.account ? one.account.name : one.title,
    series: one.series,
    mp_permission: one.permission,
    ...(one.type === ContentType.account && { comment_available: one.comment_available }),
    commit_id: one.commit_id,
  },
});

/** The items of official accounts and their approvals. */
export const officialAccounts = {
  'GET mp/groups': endpoint({}, () => ({ data: accountGroups })),
  'GET mp/approval/count': endpoint({ group_id: 'id?' }, ({ group_id }, { newsroom }) => {
    // Only items with status 1 are counted, first narrowed to the group if one is given and then
    // split by kind.
    const waiting = newsroom.submissions.filter((one) => one.status === 1 && isIn(group_id)(one));
    const count = (type: Submission['type']) => waiting.filter((one) => one.type === type).length;
    return {
      content_count: count(ContentType.content),
      comment_count: count(ContentType.comment),
      topic_count: count(ContentType.topic),
      mpaccount_count: count(ContentType.account),
      activity_count: count(ContentType.activity),
      question_count: count(ContentType.questionnaire),
    };
  }),
  'GET mp/approval': endpoint(
    { ...list, content_type: ['0', '1', '2', '3', '4', '5'], status: ['1', '2,3'] },
    (given, call) => page(call, given, (one) => given.status.split(',').includes(String(one.status))),
  ),
  'GET mp/approval/cc': endpoint({ ...list, content_type: ['0', '2', '3', '4'] }, (given, call) =>
    page(call, given, (one) => one.isCopied),
  ),
  'GET notice/mpapproval': endpoint({ offset: 'int', limit: ['10'] }, ({ offset }, { newsroom }) => {
    // Notices cover the whole list in its stored order, decided items included; need_check tells
    // the app which ones still wait.
    const found = newsroom.submissions;
    return { notices: found.slice(offset, offset + 10).map(noticeOf), count: found.length };
  }),

  'GET mp/media/detail/{workflow_id}': record(ContentType.content),
  'GET mp/topic/detail/{workflow_id}': record(ContentType.topic),
  'GET mp/activity/detail/{workflow_id}': record(ContentType.activity),
  'GET mp/question/detail/{workflow_id}': record(ContentType.questionnaire),
  'GET mp/media/info/{hash_id}': info,
  'GET mp/activity/info/{hash_id}': info,
  'GET mp/question/info/{hash_id}': info,
  'GET mp/topic/info/{commit_id}': endpoint({ commit_id: 'id' }, ({ commit_id }, { newsroom }) => {
    // Without a match the handler returns undefined and doesn't refuse.
    const submission = newsroom.submissions.find((one) => one.commit_id === commit_id);
    return submission && topicReply(submission);
  }),
  'GET mp/mpaccount/detail/{workflow_id}': endpoint({ workflow_id: 'text' }, ({ workflow_id }, { newsroom }) =>
    applicationReply(submissionCalled(newsroom, workflow_id)),
  ),

  'POST mp/media/check': check(ContentType.content),
  'POST mp/topic/check': check(ContentType.topic),
  'POST mp/activity/check': check(ContentType.activity),
  'POST mp/question/check': check(ContentType.questionnaire),
  'POST mp/comment/check': endpoint(
    { workflow_id: 'text', reason: 'text?', state: [2, 3] },
    ({ workflow_id, reason, state }, { newsroom, person }) =>
      decideOn(submissionCalled(newsroom, workflow_id), person, state === 2, reason ?? ''),
  ),
  'POST mp/mpaccount/check': endpoint(
    { workflow_id: 'text', checked: 'bool', msg: 'text?', mp_permission: 'text', comment_available: [0, 1] },
    ({ workflow_id, checked, msg, mp_permission, comment_available }, { newsroom, person }) => {
      const submission = submissionCalled(newsroom, workflow_id);
      // The decision comes first, so if it throws, the permission and the comment setting stay as
      // they were. Otherwise both are stored, even when the application is rejected.
      decideOn(submission, person, checked, msg ?? '');
      // The request sends comment_available as 0 or 1, but it is stored as a boolean.
      Object.assign(submission, { permission: mp_permission, comment_available: comment_available === 1 });
    },
  ),
} satisfies Record<string, Endpoint>;
