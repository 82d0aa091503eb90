import { Users } from '~/core/src/models/contact/contact_list_model';
import { list } from '~/core/src/models/model';
import { get } from '~/core/src/networking/base_api';

export const ContactService = {
  /** Everybody of the organisation. */
  contactAzList: get('organization/department/0/users', list(Users)),
};
