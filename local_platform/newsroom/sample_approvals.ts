import { now } from '../time';
import type { Approval, Step, StepState } from './approvals';
import { areasOf } from './channels';
import { failedChecks } from './check_results';
import type { Person } from './people';
import { pick } from './pick';
import type { Place } from './places';
import { samplePublication } from './sample_publications';
import { rejections, sampleTitle } from './topics';

/** What the main approver, `approver`, has to do with an approval. */
const partOf = (index: number) => {
  if (index < 420 && index % 7 === 0) return 'waits';
  if (index % 5 === 1) return 'copied';
  return index % 20 === 3 ? 'started' : 'decided';
};

/** Minutes since an approval began: several in each of the last hours, fewer further back. */
const age = (index: number) => 3 + index * 9 + (index * index) / 30;

/**
 * The ways that manuscripts take, step by step: the automatic check, or the accounts that decide. Where "+" joins
 * them everybody must agree, where "|" does one is enough.
 */
const ways = [
  'check main',
  'main',
  'check main+editor chief',
  'main|editor|staff1009',
  'editor main chief',
  'check editor main+staff1010+staff1011+staff1012 staff1013 staff1014|staff1015 chief',
].map((way) => way.split(' ').map((step) => ({ either: step.includes('|'), accounts: step.split(/[+|]/) })));

type Way = (typeof ways)[number];
type Find = (account: string) => Person;

const kinds = 'doc img doc video doc audio doc img live doc h5 video other'.split(' ') as Approval['kind'][];
const marks = { doc: '', other: '', img: '图集｜', video: '视频｜', audio: '听新闻｜', live: '直播｜', h5: 'H5｜' };
const types = [2, 8, 2, 2, 4, 2, 8, 5, 2, 1, 2, 3] as const;
function title(index: number, kind: Approval['kind']): string {
  const topic = sampleTitle(index);
  return topic.includes('｜') ? topic : marks[kind] + topic;
}

type Standing = { status: Approval['status']; at: number };

/** How it stands: the state of the whole, and the step that it has come to. `mine` is the main approver's step. */
function standing(index: number, part: string, mine: number, length: number): Standing {
  if (part === 'waits') return { status: 1, at: mine };
  const isRecent = index < 300;
  // Some have not come past the automatic check that begins their way.
  if (index % 20 === 16 && mine > 0) return { status: isRecent ? 1 : 2, at: 0 };
  const next = part === 'decided' ? mine + 1 : mine;
  if (isRecent && index % 3 > 0 && next < length) return { status: 1, at: next };
  if (index % 8 === 0) return { status: 2, at: mine };
  return index % 23 === 0 && next < length ? { status: 4, at: next } : { status: 3, at: length };
}

/** One step of a way. Steps before the one that the approval has come to are done, those behind it not begun. */
function step(
  way: Way[number],
  index: number,
  order: number,
  { status, at }: Standing,
  person: Find,
  time: number,
): Step {
  const { either, accounts } = way;
  const id = (index + 1) * 10 + order;
  const stateHere = status === 2 ? 2 : 1;
  if (accounts[0] === 'check') {
    const state = order < at ? 3 : stateHere;
    const result = state === 2 || index % 6 === 0 ? pick(failedChecks, index >> 2) : { succ: true };
    return { id, either, approvers: [], check: { state, at: time, result } };
  }
  const stateOf = (place: number): StepState => {
    if (order > at) return 0;
    // Where one is enough the first has decided; where all must agree the others may have done so already.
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

/** The places that each type of approval is for. */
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
  const part = partOf(index);
  const main = part === 'waits' || part === 'decided' ? 'approver' : 'staff1008';
  const person = (account: string) => find(account === 'main' ? main : account);
  const way = pick(ways, index * 4 + Math.floor(index / 7));
  const mine = way.findIndex(({ accounts }) => accounts.includes('main'));
  const stand = standing(index, part, mine, way.length);
  const created_at = Math.floor(now() - age(index) * 60);
  const pace = Math.min((now() - created_at) * 0.9, 7200 * (1 + (index % 5))) / (way.length + 1);
  const timeOf = (order: number) => Math.floor(created_at + (order + 1) * pace);

  const kind = pick(kinds, index * 3);
  const approval_type = pick(types, index);
  const starter = find(part === 'started' ? 'approver' : index % 3 ? `staff${1020 + (index % 60)}` : 'editor');
  const copies = new Map<Person, boolean>();
  if (part === 'copied') copies.set(find('approver'), index > 90);
  if (index % 4 === 0 && starter.account !== 'editor') copies.set(find('editor'), index > 60);
  if (index % 9 === 0) copies.set(find('chief'), index > 120);
  const place = pick(destination[approval_type], index);
  const name = title(index, kind);
  return {
    id: 50_000 - index,
    workflow_id: `wf-${50_000 - index}`,
    name,
    status: stand.status,
    approval_type,
    kind,
    starter,
    created_at,
    updated_at: stand.at > 0 || stand.status === 2 ? timeOf(Math.min(stand.at, way.length - 1)) : created_at,
    publication: samplePublication(index, {
      name,
      kind,
      starter,
      status: stand.status,
      approval_type,
      place,
      created_at,
    }),
    place,
    area: pick(
      ([5, 4, 5, 3, 7] as const).filter((area) => areasOf(place).includes(area)),
      index,
    ),
    steps: way.map((one, order) => step(one, index, order, stand, person, timeOf(order))),
    copies,
    is_urgent: stand.status === 1 && index % 11 === 0,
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
