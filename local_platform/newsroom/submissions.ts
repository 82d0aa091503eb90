import type { Id } from '~/core/src/models/model';
import { Refusal } from '../endpoint';
import { now } from '../time';
import type { Newsroom } from './newsroom';
import type { Person } from './people';

/** "content_type" of the platform. */
export const Sent = { content: 0, comment: 1, topic: 2, activity: 3, questionnaire: 4, account: 5 } as const;

export type OfficialAccount = {
  uid: string;
  name: string;
  logo: string;
  /** 1 when it is a person's, 2 an organisation's. */
  type: 1 | 2;
  group: Id;
};

/** A step of the way to the readers. */
export type Turn = { id: number; state: 0 | 1 | 2 | 3; people: Person[]; either: boolean; at: number; msg: string };

/** What an official account has sent and the newsroom has to decide on. */
export type Submission = {
  type: (typeof Sent)[keyof typeof Sent];
  workflow_id: string;
  hash_id: string;
  commit_id: number;
  account: OfficialAccount;
  title: string;
  series: string;
  /** "" when a content belongs to no topic. */
  topic: string;
  /** What a comment says. */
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
  /** By its number, all else that is made up. */
  seed: number;
};

export const turnIn = ({ turns }: Submission): Turn | undefined => turns.at(-1);

/** The submission with this id. One that is gone is no fault of the app. */
export function submissionCalled({ submissions }: Newsroom, workflow_id: string): Submission {
  const submission = submissions.find((one) => one.workflow_id === workflow_id);
  if (!submission) throw new Refusal(30001, '内容不存在或已删除');
  return submission;
}

/** Takes the decision of somebody whose turn it is. */
export function decideOn(submission: Submission, person: Person, isAgreed: boolean, msg: string): void {
  if (submission.status !== 1) throw new Refusal(30003, '当前审核环节已结束');
  submission.status = isAgreed ? 3 : 2;
  const turn = turnIn(submission);
  if (turn) Object.assign(turn, { state: submission.status, people: [person], at: now(), msg });
}
