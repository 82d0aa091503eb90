import type { Id } from '~/core/src/models/model';
import { Refusal } from '../endpoint';
import { now } from '../time';
import type { Newsroom } from './newsroom';
import type { Person } from './people';

/** The kinds of items that official accounts send, as `content_type` has them. */
export const ContentType = { content: 0, comment: 1, topic: 2, activity: 3, questionnaire: 4, account: 5 } as const;

export type OfficialAccount = {
  uid: string;
  name: string;
  logo: string;
  /** 1 for a person, 2 for an organisation. */
  type: 1 | 2;
  group: Id;
};

/** A step of an approval. */
export type Turn = { id: number; state: 0 | 1 | 2 | 3; people: Person[]; either: boolean; at: number; msg: string };

/** An item that an official account has sent for approval. */
export type Submission = {
  type: (typeof ContentType)[keyof typeof ContentType];
  workflow_id: string;
  hash_id: string;
  commit_id: number;
  account: OfficialAccount;
  title: string;
  series: string;
  /** "" if it belongs to no topic. */
  topic: string;
  /** The text of a comment. */
  comment: string;
  /** For topics: 1 new, 2 changed. */
  approval_type: 1 | 2;
  /** 1 in progress, 2 rejected, 3 passed, 4 taken back */
  status: 1 | 2 | 3 | 4;
  commit_time: number;
  /** The main approver's turn comes last. */
  turns: Turn[];
  isCopied: boolean;
  /** For accounts: what they may publish, and whether readers may comment on it. */
  permission: string;
  comment_available: boolean;
  /** Chooses the sample values for everything else. */
  seed: number;
};

export const turnIn = ({ turns }: Submission): Turn | undefined => turns.at(-1);

/** Returns the submission with this id. */
export function submissionCalled({ submissions }: Newsroom, workflow_id: string): Submission {
  const submission = submissions.find((one) => one.workflow_id === workflow_id);
  if (!submission) throw new Refusal(30001, '内容不存在或已删除');
  return submission;
}

/** Stores the decision of one approver, which ends the approval. */
export function decideOn(submission: Submission, person: Person, isAgreed: boolean, msg: string): void {
  if (submission.status !== 1) throw new Refusal(30003, '当前审核环节已结束');
  submission.status = isAgreed ? 3 : 2;
  const turn = turnIn(submission);
  if (turn) Object.assign(turn, { state: submission.status, people: [person], at: now(), msg });
}
