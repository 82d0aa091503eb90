import { bool, id, int, json, model, text } from '~/core/src/models/model';
import { type SelectArea, selectArea } from './select_area';

export const publishListFields = {
  id: id(),
  name: text(),
  alias: text(),
  brief: text(),
  count: int(),
  payload: text(),
  listType: int('list_type'),
  /** "video", "svideo" or "live" takes only such items; anything else takes all. */
  columns: text(),
  style: text(),
  repositoryId: id('repository_id'),
  version: text(),
  publishUser: id('publish_user'),
  creator: id(),
  approvalTemplateId: id('approval_template_id'),
  modifyApprovalTemplateId: id('modify_approval_template_id'),
  publishAt: text('publish_at'),
  state: int(),
  /** 0 an ordinary list, 1 a link list, 2 a quoting list, 3 a cascade, which holds further lists. */
  relationType: int('relation_type'),
  relationListId: text('relation_list_id'),
  relationUrl: text('relation_url'),
  /** 1 when the list has an area for flash news. */
  location: int(),
  deliveUser: bool('delive_user'),
  openPrime: bool('open_prime'),
  platformType: int('platform_type'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
};

/** The areas that take submissions, by `relationType`. */
const areas: Record<number, number[]> = { 0: [4, 3, 5], 1: [], 2: [4, 3], 3: [4, 3, 0] };
const withFlashNews = [4, 3, 7, 5];

const { count, ...facts } = publishListFields;

/** A publish list of an app. */
export class EpmContent extends model('EpmContent', {
  ...facts,
  publishUserAlias: text('publish_user_alias'),
  avatar: text(),
  creatorAlias: text('creator_alias'),
  creatorAvatar: text('creator_avatar'),
  lists: json(),
  count,
}) {
  /** Where in the list a piece can be submitted to; null for a list of an unknown kind. */
  get selectAreaList(): SelectArea[] | null {
    const { id, relationType, location } = this;
    const types = relationType === 0 && location === 1 ? withFlashNews : areas[relationType ?? -1];
    return types?.map((type) => selectArea(id, type)) ?? null;
  }
}
