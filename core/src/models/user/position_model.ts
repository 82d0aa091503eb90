import { date } from '~/core/src/models/date';
import { id, int, model, text } from '~/core/src/models/model';

/** A job position that a person can choose. */
export class PositionModel extends model('PositionModel', {
  id: id(),
  alias: text(),
  level: int(),
  createdAt: date('created_at').required,
  updatedAt: date('updated_at').required,
}) {}
