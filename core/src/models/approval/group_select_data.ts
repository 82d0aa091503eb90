import { id, int, model, text } from '~/core/src/models/model';

/** A publish destination by which approvals are filtered. */
export class GroupSelectData extends model('GroupSelectData', {
  name: text(),
  authorityType: int('authority_type'),
  destinationId: id('destination_id'),
}) {}
