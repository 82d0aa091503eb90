import { id, text } from '~/core/src/models/model';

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
};
