import { sinceFounding, writeTime } from '../time';
import { columnsOf, type Entry } from './channels';
import { libraryOf, type Place } from './places';
import { settingsOf } from './settings';

export const creator = {
  id: 1003,
  uid: 'u1003',
  name: 'chief',
  alias: '总编室',
  avatar: '',
  tel: '',
  mail: '',
  sex: '',
};

/** The fields that all kinds of places have. */
export const placeReply = (place: Place) => ({
  id: place.id,
  uuid: `place-${place.id}`,
  name: `place_${place.id}`,
  alias: place.alias,
  brief: '',
  repository_id: libraryOf(place).id,
  parent_id: place.parent?.type === place.type ? place.parent.id : 0,
  approval_template_id: Number(place.needsApproval),
  creator: creator.id,
  creator_alias: creator.alias,
  logo_url: '',
  created_at: sinceFounding.created_at,
  updated_at: writeTime(place.updated_at),
  child_count: place.children.length,
  has_child: place.children.length > 0,
});

/** A list of a site or an app. Only the lists of a cascade have a `parent_id`; these ids have a range of their own. */
export const listReply = (place: Place, count = 0) => ({
  ...placeReply(place),
  parent_id: isOwnPart(place) ? (place.parent?.id ?? 0) + 1_000_000 : 0,
  list_type: place.type === 'list' ? 4 : 5,
  relation_type: place.relation_type,
  location: Number(place.hasFlashNews),
  columns: columnsOf(place),
  version: String(place.version),
  count,
  state: 1,
});

const isOwnPart = ({ type, parent, isBorrowed }: Place) => type === 'list' && parent?.type === 'list' && !isBorrowed;

/** An entry in an area of a list. */
export const entryReply = ({ id, area, content, publication, ...entry }: Entry) => ({
  alias: content.alias,
  link_title: '',
  source: settingsOf(content).source,
  source_url: '',
  target_type: 3,
  target_id: publication.id,
  series: content.series,
  style: settingsOf(content).style,
  pub_user_id: publication.source.owner.id,
  pub_user_alias: publication.source.owner.alias,
  status: 1,
  pub_time: writeTime(publication.updated_at),
  update_time: writeTime(entry.updated_at),
  relation_id: id,
  online_time: 0,
  offline_time: 0,
  position: 0,
  order: entry.order,
  static_url: '',
  commit_user_id: publication.source.owner.id,
  commit_user_name: publication.source.owner.alias,
  hide: entry.isHidden ? 7 : 0,
  fix_position: 0,
  relation_type: area,
  parent_id: 0,
});

/** A list in the body of a cascade. */
export const partReply = (place: Place) => ({
  ...listReply(place),
  relation_id: place.id,
  target_id: place.id,
  target_type: 3,
  update_time: writeTime(place.updated_at),
  hide: 0,
});
