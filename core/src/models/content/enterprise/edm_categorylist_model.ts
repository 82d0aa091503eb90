import { bool, id, int, model, text } from '~/core/src/models/model';

export const categoryFields = {
  id: id(),
  name: text(),
  alias: text(),
  parentId: id('parent_id'),
  brief: text(),
  creator: id(),
  accessType: int('access_type'),
  approvalTemplateId: id('approval_template_id'),
  thirdPartyVisiable: bool('third_party_visiable'),
  type: int(),
  open: bool(),
  authorityType: int('authority_type'),
  top: bool(),
  mpRecommend: int('mp_recommend'),
  mpOrder: int('mp_order'),
  mpPosition: int('mp_position'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  creatorAlias: text('creator_alias'),
  repositoryId: id('repository_id'),
};

/** A category of a release library. */
export class EdmCategory extends model('EdmCategory', categoryFields) {}
