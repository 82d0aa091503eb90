import { now } from '../time';
import type { Approval, Step, StepState } from './approvals';
import { areasOf } from './channels';
import { failedChecks } from './check_results';
import type { Person } from './people';
import { pick } from './pick';
import type { Place } from './places';
import { samplePublication } from './sample_publications';
import { rejections, sampleTitle } from './topics';

/** The role of the account `approver` in an approval. */
const roleOf = (index: number) => {
  if (index < 420 && index % 7 === 0) return 'waits';
  if (index % 5 === 1) return 'copied';
  return index % 20 === 3 ? 'started' : 'decided';
};

/** Minutes since an approval began: several approvals in each of the last hours, fewer before. */
const age = (index: number) => 3 + index * 9 + (index * index) / 30;

/** The steps of approvals: "check" is automatic. With "+" all accounts must agree, with "|" one is enough. */
const flows = [
  'check main',
  'main',
  'check main+editor chief',
  'main|editor|staff1009',
  'editor main chief',
  'check editor main+staff1010+staff1011+staff1012 staff1013 staff1014|staff1015 chief',
].map((flow) => flow.split(' ').map((step) => ({ either: step.includes('|'), accounts: step.split(/[+|]/) })));

type Flow = (typeof flows)[number];
type Find = (account: string) => Person;

const kinds = 'doc img doc video doc audio doc img live doc h5 video other'.split(' ') as Approval['kind'][];
const marks = { doc: '', other: '', img: '图集｜', video: '视频｜', audio: '听新闻｜', live: '直播｜', h5: 'H5｜' };
const types = [2, 8, 2, 2, 4, 2, 8, 5, 2, 1, 2, 3] as const;
function title(index: number, kind: Approval['kind']): string {
  const topic = sampleTitle(index);
  return topic.includes('｜') ? topic : marks[kind] + topic;
}

type Progress = { status: Approval['status']; at: number };

/** The status of an approval, and the index of its current step. `mine` is the index of the main approver's step. */
function progressOf(index: number, role: string, mine: number, length: number): Progress {
  if (role === 'waits') return { status: 1, at: mine };
  const isRecent = index < 300;
  // Some have not passed the automatic check, which is their first step.
  if (index % 20 === 16 && mine > 0) return { status: isRecent ? 1 : 2, at: 0 };
  const next = role === 'decided' ? mine + 1 : mine;
  if (isRecent && index % 3 > 0 && next < length) return { status: 1, at: next };
  if (index % 8 === 0) return { status: 2, at: mine };
  return index % 23 === 0 && next < length ? { status: 4, at: next } : { status: 3, at: length };
}

/** One step. Those before the current step (`at`) are done, those after it have not begun. */
function step(
  flow: Flow[number],
  index: number,
  order: number,
  { status, at }: Progress,
  person: Find,
  time: number,
): Step {
  const { either, accounts } = flow;
  const id = (index + 1) * 10 + order;
  const stateHere = status === 2 ? 2 : 1;
  if (accounts[0] === 'check') {
    const state = order < at ? 3 : stateHere;
    const result = state === 2 || index % 6 === 0 ? pick(failedChecks, index >> 2) : { succ: true };
    return { id, either, approvers: [], check: { state, at: time, result } };
  }
  const stateOf = (place: number): StepState => {
    if (order > at) return 0;
    // If one is enough, the first has decided. If all must agree, some of the others have already done so.
    if (order < at) return either && place > 0 ? 1 : 3;
    return place === 0 ? stateHere : !either && index % 2 ? 3 : 1;
  };
  const approvers = accounts.map((account, place) => {
    const state = stateOf(place);
    return {
      person: person(account),
      state,
      at: state > 1 ? time : 0,
      msg: state === 2 ? pick(rejections, index) : '',
    };
  });
  return { id, either, approvers };
}

/** The places for each type of approval. */
const destinations = (places: Place[]) => {
  const lists = places
    .filter((place) => ['list', 'column'].includes(place.type) && areasOf(place).length > 0)
    // The first list of an app gets more than the others.
    .flatMap((place) => Array<Place>(place.hasFlashNews ? 9 : 1).fill(place));
  const libraries = places.filter(({ type, catalog }) => type === 'library' && catalog === 'pub');
  const categories = places.filter(({ type, needsApproval }) => type === 'category' && needsApproval);
  return { 1: categories, 2: lists, 3: categories, 4: libraries, 5: libraries, 8: categories };
};

function approval(index: number, find: Find, destination: ReturnType<typeof destinations>): Approval {
  const role = roleOf(index);
  const main = role === 'waits' || role === 'decided' ? 'approver' : 'staff1008';
  const person = (account: string) => find(account === 'main' ? main : account);
  const flow = pick(flows, index * 4 + Math.floor(index / 7));
  const mine = flow.findIndex(({ accounts }) => accounts.includes('main'));
  const progress = progressOf(index, role, mine, flow.length);
  const created_at = Math.floor(now() - age(index) * 60);
  const pace = Math.min((now() - created_at) * 0.9, 7200 * (1 + (index % 5))) / (flow.length + 1);
  const timeOf = (order: number) => Math.floor(created_at + (order + 1) * pace);

  const kind = pick(kinds, index * 3);
  const approval_type = pick(types, index);
  const starter = find(role === 'started' ? 'approver' : index % 3 ? `staff${1020 + (index % 60)}` : 'editor');
  const copies = new Map<Person, boolean>();
  if (role === 'copied') copies.set(find('approver'), index > 90);
  if (index % 4 === 0 && starter.account !== 'editor') copies.set(find('editor'), index > 60);
  if (index % 9 === 0) copies.set(find('chief'), index > 120);
  const place = pick(destination[approval_type], index);
  const name = title(index, kind);
  return {
    id: 50_000 - index,
    workflow_id: `wf-${50_000 - index}`,
    name,
    status: progress.status,
    approval_type,
    kind,
    starter,
    created_at,
    updated_at: progress.at > 0 || progress.status === 2 ? timeOf(Math.min(progress.at, flow.length - 1)) : created_at,
    publication: samplePublication(index, {
      name,
      kind,
      starter,
      status: progress.status,
      approval_type,
      place,
      created_at,
    }),
    place,
    area: pick(
      ([5, 4, 5, 3, 7] as const).filter((area) => areasOf(place).includes(area)),
      index,
    ),
    steps: flow.map((one, order) => step(one, index, order, progress, person, timeOf(order))),
    copies,
    is_urgent: progress.status === 1 && index % 11 === 0,
    is_transfer: index % 17 === 0,
  };
}

/** The approvals of the last months, newest first. */
export function sampleApprovals(people: Person[], places: Place[]): Approval[] {
  const byAccount = new Map(people.map((one) => [one.account, one]));
  const destination = destinations(places);
  const find = (account: string) => byAccount.get(account) as Person;
  return Array.from({ length: 2000 }, (_, index) => approval(index, find, destination));
}
