import { Users } from '~/core/src/models/contact/contact_list_model';
import { model, one, text } from '~/core/src/models/model';

/** A contact found by a search. */
export class ContactInfo extends model('ContactInfo', { name: text(), id: text(), user: one(Users).omitNull }) {}
