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

/** With these the platform describes a person, wherever it names one. */
export const personFields = { ...facts, star: int() };
/** The same of somebody whose first day it tells, too. */
export const employeeFields = { ...facts, employDate: text('employ_date'), star: int() };
