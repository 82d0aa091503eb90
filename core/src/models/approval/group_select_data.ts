import { id, int, model, text } from '~/core/src/models/model';

/** A publish destination, to filter approvals by. */
export class GroupSelectData extends model('GroupSelectData', {
  name: text(),
  authorityType: int('authority_type'),
  destinationId: id('destination_id'),
}) {}
