import type { Approval, Step } from './approvals';
import { failedChecks } from './check_results';
import type { Person } from './people';
import { pick } from './pick';
import { places } from './places';
import { quarters, rejections, topics } from './topics';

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

const kinds = [
  'doc',
  'img',
  'doc',
  'video',
  'doc',
  'audio',
  'doc',
  'img',
  'live',
  'doc',
  'h5',
  'video',
  'other',
] as const;
const marks = { doc: '', other: '', img: '图集｜', video: '视频｜', audio: '听新闻｜', live: '直播｜', h5: 'H5｜' };
const types = [2, 8, 2, 2, 4, 2, 8, 5, 2, 1, 2, 3] as const;
const repositories = places.filter((place) => place.type === 'repository');
const folders = places.filter((place) => place.type === 'folder');
const lists = places.filter((place) => ['list', 'category'].includes(place.type) && place.relation_type !== 1);

function title(index: number, kind: Approval['kind']): string {
  const topic = pick(topics, index * 13)
    .replace('%', pick(quarters, index * 5 + Math.floor(index / topics.length)))
    .replace('#', String(2 + (index % 27)));
  return topic.includes('｜') ? topic : marks[kind] + topic;
}

/** How it stands: the state of the whole, and the step that it has come to. */
function standing(
  index: number,
  part: string,
  mine: number,
  length: number,
): { status: Approval['status']; at: number } {
  if (part === 'waits') return { status: 1, at: mine };
  // Some have not come past the automatic check that begins their way.
  if (part !== 'decided' && index % 5 === 1 && index % 4 === 0 && mine > 0)
    return { status: index < 300 ? 1 : 2, at: 0 };
  const next = part === 'decided' ? mine + 1 : mine;
  if (index < 300 && index % 3 > 0 && next < length) return { status: 1, at: next };
  if (index % 8 === 0) return { status: 2, at: mine };
  return index % 23 === 0 && next < length ? { status: 4, at: next } : { status: 3, at: length };
}

function approval(index: number, now: number, person: (account: string) => Person): Approval {
  const part = partOf(index);
  const way = pick(ways, index * 5 + Math.floor(index / 7));
  const mine = way.findIndex((step) => step.accounts.includes('main'));
  const main = part === 'copied' || part === 'started' ? 'staff1008' : 'approver';
  const { status, at } = standing(index, part, mine, way.length);
  const created_at = Math.floor(now - age(index) * 60);
  const pace = Math.min((now - created_at) * 0.9, 7200 * (1 + (index % 5))) / (way.length + 1);
  const timeOf = (step: number) => Math.floor(created_at + (step + 1) * pace);

  const steps = way.map(({ either, accounts }, step): Step => {
    const id = (index + 1) * 10 + step;
    const time = timeOf(step);
    if (accounts[0] === 'check') {
      const state = step < at ? 3 : status === 2 ? 2 : 1;
      const result = state === 2 || index % 6 === 0 ? pick(failedChecks, index >> 2) : { succ: true };
      return { id, either, approvers: [], check: { state, at: time, result } };
    }
    const approvers = accounts.map((account, place) => {
      // Of several, the first one decides for all, or the last ones have already agreed.
      const isDone = either ? place === 0 && step < at : step < at || (step === at && place > 0 && index % 2 > 0);
      const isRejected = status === 2 && step === at && place === 0;
      const state = isRejected ? 2 : isDone ? 3 : step > at ? 0 : 1;
      const msg = isRejected ? pick(rejections, index) : '';
      return { person: person(account === 'main' ? main : account), state, at: state > 1 ? time : 0, msg } as const;
    });
    return { id, either, approvers };
  });

  const kind = pick(kinds, index * 3);
  const approval_type = pick(types, index);
  const repository = pick(repositories, index);
  const place =
    approval_type === 2 ? pick(lists, index) : [4, 5].includes(approval_type) ? repository : pick(folders, index);
  const starter = person(part === 'started' ? 'approver' : index % 3 ? `staff${1020 + (index % 60)}` : 'editor');
  const copies = new Map<Person, boolean>();
  if (part === 'copied') copies.set(person('approver'), index > 90);
  if (index % 4 === 0 && starter.account !== 'editor') copies.set(person('editor'), index > 60);
  if (index % 9 === 0) copies.set(person('chief'), index > 120);
  return {
    id: 50_000 - index,
    workflow_id: `wf-${50_000 - index}`,
    name: title(index, kind),
    status,
    approval_type,
    kind,
    starter,
    created_at,
    updated_at: at > 0 || status === 2 ? timeOf(Math.min(at, way.length - 1)) : created_at,
    place,
    area: pick([5, 4, 5, 3, 7], index),
    steps,
    copies,
    is_urgent: status === 1 && index % 11 === 0,
    is_transfer: index % 17 === 0,
    pictures: kind === 'doc' ? index % 4 : 3 + (index % 4),
  };
}

/** The approvals of the last months, newest first. */
export function sampleApprovals(people: Person[]): Approval[] {
  const now = Math.floor(Date.now() / 1000);
  const byAccount = new Map(people.map((one) => [one.account, one]));
  return Array.from({ length: 2000 }, (_, index) =>
    approval(index, now, (account) => byAccount.get(account) as Person),
  );
}
