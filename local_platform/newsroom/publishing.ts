import { type Call, type OwnCall, Refusal } from '../endpoint';
import { now } from '../time';
import { type Approval, currentStep, reach } from './approvals';
import { type Area, enter, leave, mustFit } from './channels';
import { personCalled } from './newsroom';
import { tell } from './notices';
import type { Person } from './people';
import type { Piece } from './pieces';
import { libraryOf, type Place } from './places';
import { isPublished, mustBePublished, type Publication, publicationOf } from './publications';

/** The rights in a library: to change settings, to add to the lists of channels, and to remove publications. */
const rights = ['category_media_info_edit', 'channel_media_add', 'category_media_del'] as const;

/** A person's rights in a library. Managers have all of them; the others have one less in each further library. */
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

/** The accounts that decide one after the other, once the automatic check has passed. */
const deciders = { category: ['approver', 'chief'], list: ['approver'] };

/** Starts the approval of a publication, and notifies everybody concerned. */
function startApproval(call: OwnCall, publication: Publication, place: Place, area: Area = 5): void {
  const { newsroom, person } = call;
  const at = now();
  const id = newsroom.newId();
  const isForCategory = place.type === 'category';
  const approvers = deciders[isForCategory ? 'category' : 'list'].map((account) => personCalled(newsroom, account));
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

/** Notifies everybody who has to decide in the current step. */
export function tellApprovers(call: Call, approval: Approval): void {
  for (const { person } of currentStep(approval)?.approvers ?? []) tell(call, person, 'approval_msg', approval);
}

/** Submits a piece to a category. It is published at once if the category needs no approval. */
export function submit(call: OwnCall, piece: Piece, category: Place): Publication {
  const { newsroom } = call;
  const filing = { library: libraryOf(category), category };
  const publication = publicationOf(piece, { id: newsroom.newId(), at: now(), ...filing });
  newsroom.publications.unshift(publication);
  if (category.needsApproval) startApproval(call, publication, category);
  else publication.state = 15;
  return publication;
}

/** Adds a publication to a list, at once if the list needs no approval. */
export function submitToList(call: OwnCall, publication: Publication, list: Place, area: Area): void {
  needRight(call, publication.library, 'channel_media_add');
  mustFit(publication, list, area);
  if (list.needsApproval) startApproval(call, publication, list, area);
  else enter(call, publication, list, area);
}

/** Updates a publication when its approval has ended. */
export function conclude(call: Call, { status, publication, place, area, updated_at }: Approval): void {
  if (place.type === 'list' || place.type === 'column') {
    if (status === 3 && isPublished(publication)) enter(call, publication, place, area);
  } else if (publication.state === 14) Object.assign(publication, { state: status === 3 ? 15 : 17, updated_at });
}

/** Removes a publication from its category and from all lists, and ends its open approvals. */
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

/** Copies a publication to another category or library, adds a reference to it there, or moves it there. */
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
