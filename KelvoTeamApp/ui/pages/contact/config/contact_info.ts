import { Users } from '~/core/src/models/contact/contact_list_model';
import { model, one, text } from '~/core/src/models/model';

/** One row of a list of contacts. */
export class ContactInfo extends model('ContactInfo', { name: text(), id: text(), user: one(Users).omitNull }) {}
