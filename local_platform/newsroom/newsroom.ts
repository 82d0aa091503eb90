import { appPackageMd5 } from '../app_package';
import { Refusal } from '../endpoint';
import { now } from '../time';
import type { Upload } from '../uploads';
import { addressOf } from './addresses';
import type { Approval } from './approvals';
import type { Comment } from './comments';
import type { Notice } from './notices';
import { type Person, samplePeople } from './people';
import type { Piece } from './pieces';
import { type Place, samplePlaces } from './places';
import { sampleSafetyLogs } from './safety';
import { sampleApprovals } from './sample_approvals';
import { sampleComments } from './sample_comments';
import { sampleNotices } from './sample_notices';
import { samplePieces } from './sample_pieces';
import { sampleEntries } from './sample_publications';
import { sampleSubmissions } from './sample_submissions';
import type { Submission } from './submissions';

/** All data of the platform. Endpoints and tests read and change it. */
export type Newsroom = ReturnType<typeof sampleNewsroom>;

function sampleHistory(people: Person[], places: Place[]) {
  const approvals = sampleApprovals(people, places);
  const publications = approvals.map((one) => one.publication);
  const sources = publications.map((one) => one.source);
  return { approvals, publications, sources, entries: sampleEntries(approvals) };
}

export function sampleNewsroom() {
  const people = samplePeople();
  const places = samplePlaces();
  let history: ReturnType<typeof sampleHistory> | undefined;
  const past = () => {
    history ??= sampleHistory(people, places);
    return history;
  };
  let submissions: Submission[] | undefined;
  const repositories = new Map<Person, Piece[]>();
  const earlier = new Map<Person, Notice[]>();
  let comments: Comment[] | undefined;
  let lastId = 20_000_000;
  return {
    people,
    /** Libraries and all places below them. */
    places,
    // Created when they are first used, so that a test gets its new newsroom quickly.
    get approvals() {
      return past().approvals;
    },
    get publications() {
      return past().publications;
    },
    /** The entries of all lists in channels. */
    get entries() {
      return past().entries;
    },
    /** Readers' comments, newest first. */
    get comments() {
      comments ??= sampleComments(past().publications, past().entries);
      return comments;
    },
    /** What official accounts have sent, newest first. */
    get submissions() {
      submissions ??= sampleSubmissions(people);
      return submissions;
    },
    /** Everything in a person's repository, including the bin. */
    piecesOf(person: Person) {
      const submitted = () => past().sources.filter((piece) => piece.owner === person);
      const pieces = repositories.get(person) ?? samplePieces(person, submitted());
      repositories.set(person, pieces);
      return pieces;
    },
    /** Returns a new unique id. */
    newId: () => ++lastId,
    /** The signed-in people, by token. If a token is deleted, the app must sign in again. */
    sessions: new Map<string, Person>(),
    /** The latest SMS code of each phone number. */
    codes: new Map<string, string>(),
    /** The keys in the QR codes of the web console's sign-in page, and their state. */
    consoleKeys: new Map<string, 'shown' | 'scanned' | 'confirmed'>([['console-1', 'shown']]),
    /** All notices since the start of the platform, oldest first. */
    notices: [] as Notice[],
    /** A person's notices from before the start, oldest first. */
    earlierNoticesOf(person: Person) {
      const notices = earlier.get(person) ?? sampleNotices(past().approvals, person);
      earlier.set(person, notices);
      return notices;
    },
    /** Sign-ins and account changes, oldest first. */
    safetyLogs: sampleSafetyLogs(people),
    /** When a person last read a channel. The key is "uid msg_type". */
    readAt: new Map<string, number>(),
    /** The channels that people don't follow any more, as "uid id". */
    left: new Set<string>(),
    uploads: [] as Upload[],
    /** The content of each page of the preview service. */
    previews: [] as unknown[],
    /** True if the addresses of uploads are sent without their host. */
    relativeUploads: false,
    // Newer than the app, but the app isn't told to offer it.
    release: {
      version: '9.0.0',
      version_name: '9.0.0',
      description: '1. 审批列表更快更稳\n2. 修复已知问题',
      url: addressOf('packages/newsroom.apk'),
      update: false,
      force_update: false,
      md5: appPackageMd5,
    },
  };
}

/** Returns the person with this sign-in name. */
export function personCalled(newsroom: Newsroom, account: string): Person {
  const person = newsroom.people.find((one) => one.account === account);
  if (!person) throw new Error(`nobody is called ${account}`);
  return person;
}

/** Returns the approval with this id. The app may ask for a missing one, because of an old link or notice. */
export function approvalCalled({ approvals }: Newsroom, workflow_id: string): Approval {
  const approval = approvals.find((one) => one.workflow_id === workflow_id);
  if (!approval) throw new Refusal(30001, '审批不存在或已删除');
  return approval;
}

const weekInSeconds = 7 * 86_400;

/** Starts a session. Returns the account as the app stores it. */
export function signIn(newsroom: Newsroom, account: string) {
  const person = personCalled(newsroom, account);
  const token = `session.${person.uid}.${newsroom.sessions.size + 1}`;
  newsroom.sessions.set(token, person);
  return {
    token,
    exp_at: now() + weekInSeconds,
    user_id: person.uid,
    alias: person.alias,
    avatar: person.avatar,
    tel: person.tel,
    username: person.account,
    password: null,
    domain_id: 1,
    is_modifypwd: person.is_modifypwd,
    is_bindwx: person.wechat !== '',
    domain_alias: '青澜日报社',
    total: person.space.total,
    used: person.space.used,
    mail: person.mail,
    name: person.name,
    repositoryId: person.repository_id,
  };
}
