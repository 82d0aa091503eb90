import { id, int, text } from '~/core/src/models/model';

const facts = {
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
};

/** The fields that describe a person in most replies. */
export const personFields = { ...facts, star: int() };
/** The same fields with the date of employment. */
export const employeeFields = { ...facts, employDate: text('employ_date'), star: int() };
