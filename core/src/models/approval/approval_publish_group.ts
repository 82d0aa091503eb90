import { bool, id, int, model, text } from '~/core/src/models/model';

/** A repository from which manuscripts are published. */
export class ApprovalPublishGroup extends model('ApprovalPublishGroup', {
  accessType: int('access_type'),
  alias: text(),
  approvalTemplateId: id('approval_template_id'),
  authorityType: int('authority_type'),
  brief: text(),
  createdAt: text('created_at'),
  creator: id(),
  creatorAlias: text('creator_alias'),
  id: id(),
  isOwner: bool('is_owner'),
  mpOrder: int('mp_order'),
  mpPosition: int('mp_position'),
  mpRecommend: int('mp_recommend'),
  name: text(),
  open: bool(),
  parentId: id('parent_id'),
  repositoryId: id('repository_id'),
  thirdPartyVisiable: bool('third_party_visiable'),
  top: bool(),
  type: int(),
  updatedAt: text('updated_at'),
}) {}
