import { id, int, json, list, model, text } from '~/core/src/models/model';

/** A group of a channel's publish lists. */
export class EpmGroup extends model('EpmGroup', {
  id: id(),
  name: text(),
  alias: text(),
  brief: text(),
  logoType: text('logo_type'),
  logoUrl: text('logo_url'),
  channelId: id('channel_id'),
  approvalTemplateId: id('approval_template_id'),
  creator: id(),
  state: int(),
  style: text(),
  groupType: int('group_type'),
  platformType: int('platform_type'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  listCount: int('list_count'),
  creatorInfo: json('creator_info'),
  owners: json(),
  ownerRoles: json('owner_roles'),
  approvalTemplateAlias: text('approval_template_alias'),
  contentCount: int('content_count'),
  publishState: int('publish_state'),
  adJumpLabel: text('ad_jump_label'),
}) {
  /** The number of its lists, as rows show it. */
  get countText(): string {
    return `${this.listCount ?? 0}个频道`;
  }
}

/** One page of a channel's groups. */
export class EpmGroupsListModel extends model('EpmGroupsListModel', {
  groups: list(EpmGroup).omitNull,
  count: int(),
}) {}
