import { date } from '~/core/src/models/date';
import { bool, id, int, model, text } from '~/core/src/models/model';

/** A release library, or a folder or category list inside one. */
export class GetReleaseLibraryModel extends model('GetReleaseLibraryModel', {
  id: id(),
  uuid: text(),
  alias: text(),
  brief: text(),
  /** "pub" for a library from which pieces are published. */
  catalog: text(),
  approvalTemplateId: id('approval_template_id'),
  logoUrl: text('logo_url'),
  createdAt: date('created_at').required,
  updatedAt: date('updated_at').required,
  childCount: int('child_count'),
  hasChild: bool('has_child'),
}) {}
