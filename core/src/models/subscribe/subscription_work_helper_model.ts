import { int, list, model, text } from '~/core/src/models/model';

/** The printed form of an approval. */
export class WorkHelperModel extends model('WorkHelperModel', {
  workflowId: text('workflow_id'),
  /** Used as the name of the form's file. */
  approvalId: text('approval_id'),
  /** Who has submitted the manuscript. */
  createdBy: text('created_by'),
  /** A picture of the form. */
  source: text(),
  createdAt: int('created_at'),
}) {}

export class WorkHelperPage extends model('WorkHelperPage', { data: list(WorkHelperModel).required }) {}
