import {
  areasOfList,
  CASCADES,
  ListKind,
  publishListFields,
} from '~/core/src/models/content/enterprise/epm_contentllist_model';
import { Area } from '~/core/src/models/content/enterprise/select_area';
import { date } from '~/core/src/models/date';
import { id, int, json, model, one, text } from '~/core/src/models/model';
import { personFields } from '~/core/src/models/user/person_fields';

/** Who made a publish list. */
export class CreatorInfo extends model('CreatorInfo', {
  ...personFields,
  lastActiveTime: int('last_active_time'),
}) {}

/** A publish list: where manuscripts of a channel appear. */
export class ApprovalCategoryDetailModel extends model('ApprovalCategoryDetailModel', {
  ...publishListFields,
  publishAt: json('publish_at'),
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
}) {
  /** The areas to which an approver can move a manuscript. */
  get areas(): number[] {
    // Lists of these types only have a body.
    if (this.listType === 5 || this.listType === 7) return [Area.text];
    if (this.listType !== 4) return [];
    const relationType = (this.parentId ?? 0) > CASCADES ? ListKind.inCascade : this.relationType;
    return areasOfList({ relationType, location: this.location }).filter((area) => area !== Area.subLists);
  }
}
