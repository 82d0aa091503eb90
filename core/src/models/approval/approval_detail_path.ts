import { date } from '~/core/src/models/date';
import { id, model, text } from '~/core/src/models/model';

/** One folder in the path of a file. */
export class ApprovalDetailPath extends model('ApprovalDetailPath', {
  id: id(),
  alias: text(),
  taskId: id('task_id'),
  parentId: id('parent_id'),
  repositoryId: id('repository_id'),
  author: id(),
  createdAt: date('created_at').required,
  updatedAt: date('updated_at').required,
}) {}
