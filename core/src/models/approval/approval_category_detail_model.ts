import { date } from '~/core/src/models/date';
import { bool, id, int, json, model, one, text } from '~/core/src/models/model';
import { personFields } from '~/core/src/models/user/person_fields';

/** Who made a publish list. */
export class CreatorInfo extends model('CreatorInfo', {
  ...personFields,
  lastActiveTime: int('last_active_time'),
}) {}

/** A publish list: where manuscripts of a channel appear. */
export class ApprovalCategoryDetailModel extends model('ApprovalCategoryDetailModel', {
  id: id(),
  name: text(),
  alias: text(),
  brief: text(),
  count: int(),
  payload: text(),
  listType: int('list_type'),
  columns: text(),
  style: text(),
  repositoryId: id('repository_id'),
  version: text(),
  publishUser: id('publish_user'),
  creator: id(),
  approvalTemplateId: id('approval_template_id'),
  modifyApprovalTemplateId: id('modify_approval_template_id'),
  publishAt: json('publish_at'),
  state: int(),
  relationType: int('relation_type'),
  relationListId: text('relation_list_id'),
  relationUrl: text('relation_url'),
  location: int(),
  deliveUser: bool('delive_user'),
  openPrime: bool('open_prime'),
  platformType: int('platform_type'),
  createdAt: date('created_at').required,
  updatedAt: date('updated_at').required,
  parentId: id('parent_id'),
  categories: json(),
  latestEditor: json('latest_editor'),
  creatorInfo: one(CreatorInfo, 'creator_info').required,
  owners: json(),
  ownerRoles: json('owner_roles'),
  commenters: json(),
  commenterRoles: json('commenter_roles'),
  approvalTemplateAlias: text('approval_template_alias'),
  modifyApprovalTemplateAlias: text('modify_approval_template_alias'),
  adJumpLabel: text('ad_jump_label'),
}) {}
