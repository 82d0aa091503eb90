import { writeTime } from '../time';
import { libraryOf, type Place } from './places';

const day = 86_400;
/** Places were set up one after the other, some years ago. */
const madeAt = ({ id }: Place): string => writeTime(1_677_000_000 + id * day);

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

/** What every place has, whether it is a library, a category, a channel, a group or a list. */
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
  created_at: madeAt(place),
  updated_at: madeAt(place),
  child_count: place.children.length,
  has_child: place.children.length > 0,
});

/** A list of a site or an app. The lists of a cascade name it by a number of their own kind. */
export const listReply = (place: Place) => ({
  ...placeReply(place),
  parent_id: place.type === 'list' && place.parent?.type === 'list' ? place.parent.id + 1_000_000 : 0,
  list_type: place.type === 'list' ? 4 : 5,
  relation_type: place.relation_type,
  location: Number(place.hasFlashNews),
  columns: { 视频: 'video', 直播: 'live' }[place.alias] ?? 'blank',
  version: String(place.version),
  state: 1,
});
