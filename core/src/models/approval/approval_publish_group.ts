import { categoryFields } from '~/core/src/models/content/enterprise/edm_categorylist_model';
import { bool, model } from '~/core/src/models/model';

/** A repository from which manuscripts are published. */
export class ApprovalPublishGroup extends model('ApprovalPublishGroup', {
  ...categoryFields,
  isOwner: bool('is_owner'),
}) {}
