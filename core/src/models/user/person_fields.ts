import { id, int, text } from '~/core/src/models/model';

/** With these the platform describes a person, wherever it names one. */
export const personFields = {
  id: id(),
  uid: text(),
  name: text(),
  alias: text(),
  avatar: text(),
  tel: text(),
  mail: text(),
  sex: text(),
  position: text(),
  positionId: id('position_id'),
  state: int(),
  star: int(),
};
