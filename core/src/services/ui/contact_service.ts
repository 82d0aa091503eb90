import { ContactListModel, Users } from '~/core/src/models/contact/contact_list_model';
import { list } from '~/core/src/models/model';
import { get } from '~/core/src/networking/base_api';

/** Colleagues and their departments. */
export const ContactService = {
  /** Everybody of the organisation. */
  contactAzList: get('organization/department/0/users', list(Users).or([])),
  /** The organisation with its departments; id 0 is its top. */
  contactList: get('organization/departments/users', ContactListModel).takes<{ id: number }>(),
  /** The user's latest contacts. */
  latestContact: get('organization/chatroom/latest', list(Users).or([])),
};
