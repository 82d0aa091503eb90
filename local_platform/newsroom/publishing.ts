import { type Call, type OwnCall, Refusal } from '../endpoint';
import { now } from '../time';
import { type Approval, currentStep, reach } from './approvals';
import { type Area, enter, leave, mustFit } from './channels';
import { personCalled } from './newsroom';
import { tell } from './notices';
import type { Person } from './people';
import type { Piece } from './pieces';
import { libraryOf, type Place } from './places';
import { isStanding, mustBePublished, type Publication, publicationOf } from './publications';

/** What somebody may do in a library: change settings, fill the lists of channels, take publications out. */
const rights = ['category_media_info_edit', 'channel_media_add', 'category_media_del'] as const;

/** Whoever leads may do everything everywhere; the others less, the further a library is from their own. */
export function rightsOf({ places }: Call['newsroom'], { position_id }: Person, library: Place): readonly string[] {
  const distance = places.filter((one) => one.type === 'library').indexOf(library);
  return position_id <= 3 ? rights : rights.slice(0, Math.max(0, 3 - distance));
}

export function needRight({ newsroom, person }: OwnCall, library: Place, right: (typeof rights)[number]): void {
  if (!rightsOf(newsroom, person, library).includes(right)) throw new Refusal(40003, '您没有该稿库的操作权限');
}

const kinds: Record<string, Approval['kind']> = {
  atlas: 'img',
  video: 'video',
  svideo: 'video',
  live: 'live',
  h5: 'h5',
};

/** Who decides about what is to stand in a category or in a list, one after the other; first comes the check. */
const ways = { category: ['approver', 'chief'], list: ['approver'] };

/** Asks for the approval of a publication, and tells everybody concerned. */
function ask(call: OwnCall, publication: Publication, place: Place, area: Area = 5): void {
  const { newsroom, person } = call;
  const at = now();
  const id = newsroom.newId();
  const isForCategory = place.type === 'category';
  const approvers = ways[isForCategory ? 'category' : 'list'].map((account) => personCalled(newsroom, account));
  const approval: Approval = {
    id,
    workflow_id: `wf-${id}`,
    name: publication.content.alias,
    status: 1,
    approval_type: isForCategory ? 8 : 2,
    kind: kinds[publication.content.series] ?? 'doc',
    starter: person,
    created_at: at,
    updated_at: at,
    publication,
    place,
    area,
    steps: [
      { id: newsroom.newId(), either: false, approvers: [], check: { state: 0, at, result: { succ: true } } },
      ...approvers.map((one) => ({
        id: newsroom.newId(),
        either: false,
        approvers: [{ person: one, state: 0 as const, at: 0, msg: '' }],
      })),
    ],
    copies: new Map([[personCalled(newsroom, 'newcomer'), false]]),
    is_urgent: false,
    is_transfer: false,
  };
  newsroom.approvals.unshift(approval);
  reach(approval, 0, at);
  tellApprovers(call, approval);
  for (const copied of approval.copies.keys()) tell(call, copied, 'approval_cc_msg', approval);
}

/** Tells everybody whom an approval waits for now. */
export function tellApprovers(call: Call, approval: Approval): void {
  for (const { person } of currentStep(approval)?.approvers ?? []) tell(call, person, 'approval_msg', approval);
}

/** Submits a piece to a category, where it stands at once or when everybody has agreed. */
export function submit(call: OwnCall, piece: Piece, category: Place): Publication {
  const { newsroom } = call;
  const filing = { library: libraryOf(category), category };
  const publication = publicationOf(piece, { id: newsroom.newId(), at: now(), ...filing });
  newsroom.publications.unshift(publication);
  if (category.needsApproval) ask(call, publication, category);
  else publication.state = 15;
  return publication;
}

/** Puts what stands in a library into a list as well, at once or when everybody has agreed. */
export function submitToList(call: OwnCall, publication: Publication, list: Place, area: Area): void {
  needRight(call, publication.library, 'channel_media_add');
  mustFit(publication, list, area);
  if (list.needsApproval) ask(call, publication, list, area);
  else enter(call, publication, list, area);
}

/** What becomes of a publication once its approval has ended. */
export function conclude(call: Call, { status, publication, place, area, updated_at }: Approval): void {
  if (place.type === 'list' || place.type === 'column') {
    if (status === 3 && isStanding(publication)) enter(call, publication, place, area);
  } else if (publication.state === 14) Object.assign(publication, { state: status === 3 ? 15 : 17, updated_at });
}

/** Takes a publication out of its category and of all lists; what it waited for is off. */
export function withdraw(call: OwnCall, publication: Publication, isDeleted: boolean): void {
  const { newsroom, person } = call;
  needRight(call, publication.library, 'category_media_del');
  const at = now();
  Object.assign(publication, { state: 16, updated_at: at, withdrawn: { by: person, at, isDeleted } });
  leave(call, (entry) => entry.publication === publication);
  for (const approval of newsroom.approvals)
    if (approval.publication === publication && approval.status === 1)
      Object.assign(approval, { status: 4, updated_at: at });
}

/** Files a publication in another category or library as well: as a copy of its own, or as a reference; or moves it there. */
export function fileInto(call: OwnCall, one: Publication, place: Place, isReference: boolean, isMove = false): void {
  const { newsroom } = call;
  needRight(call, one.library, 'category_media_info_edit');
  if ((one.category ?? one.library) === place) throw new Refusal(40006, '稿件已在该栏目中');
  const category = place.type === 'category' ? place : undefined;
  const filing = { library: libraryOf(place), category, updated_at: now() };
  if (isMove) return void Object.assign(one, filing);
  mustBePublished(one);
  newsroom.publications.unshift({ ...one, ...filing, id: newsroom.newId(), isReference });
}
