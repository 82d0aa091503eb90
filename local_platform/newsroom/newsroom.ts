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

/** One working newsroom. Endpoints answer from it and change it, and so may tests. */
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
    /** Libraries, with all places below them. */
    places,
    // Made when somebody first asks for them, so that a new newsroom costs next to nothing.
    get approvals() {
      return past().approvals;
    },
    get publications() {
      return past().publications;
    },
    /** What stands in the lists of channels. */
    get entries() {
      return past().entries;
    },
    /** What readers have written below published pieces, newest first. */
    get comments() {
      comments ??= sampleComments(past().publications, past().entries);
      return comments;
    },
    /** What official accounts have sent, newest first. */
    get submissions() {
      submissions ??= sampleSubmissions(people);
      return submissions;
    },
    /** All that somebody's repository and its bin hold. */
    piecesOf(person: Person) {
      const submitted = () => past().sources.filter((piece) => piece.owner === person);
      const pieces = repositories.get(person) ?? samplePieces(person, submitted());
      repositories.set(person, pieces);
      return pieces;
    },
    /** A number that nothing else has. */
    newId: () => ++lastId,
    /** Who is signed in, by token. Whoever is taken out is asked to sign in again. */
    sessions: new Map<string, Person>(),
    /** The SMS code that a phone number was sent last. */
    codes: new Map<string, string>(),
    /** Sign-in codes that the web console shows, and what has become of them. */
    consoleKeys: new Map<string, 'shown' | 'scanned' | 'confirmed'>([['console-1', 'shown']]),
    /** What people were told since the newsroom opened, oldest first. */
    notices: [] as Notice[],
    /** What somebody was told before, oldest first. */
    earlierNoticesOf(person: Person) {
      const notices = earlier.get(person) ?? sampleNotices(past().approvals, person);
      earlier.set(person, notices);
      return notices;
    },
    /** What happened to people's accounts, oldest first. */
    safetyLogs: sampleSafetyLogs(people),
    /** When somebody last read a channel, by "uid msg_type". */
    readAt: new Map<string, number>(),
    /** Channels that somebody has left, by "uid id". */
    left: new Set<string>(),
    uploads: [] as Upload[],
    /** What pages of the preview service show. */
    previews: [] as unknown[],
    /** Gives the addresses of uploads without their host. */
    relativeUploads: false,
    // Newer than the app, but not to be offered yet.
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

/** The person with this sign-in name. */
export function personCalled(newsroom: Newsroom, account: string): Person {
  const person = newsroom.people.find((one) => one.account === account);
  if (!person) throw new Error(`nobody is called ${account}`);
  return person;
}

/** The approval with this id. One that is gone is no fault of the app: links and notices outlive it. */
export function approvalCalled({ approvals }: Newsroom, workflow_id: string): Approval {
  const approval = approvals.find((one) => one.workflow_id === workflow_id);
  if (!approval) throw new Refusal(30001, '审批不存在或已删除');
  return approval;
}

const weekInSeconds = 7 * 86_400;

/** Opens a session and gives the account as the app stores it. */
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
