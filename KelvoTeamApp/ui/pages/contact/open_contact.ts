import { Users } from '~/core/src/models/contact/contact_list_model';
import { Application } from '~/KelvoTeamApp/routers/application';

/** Opens the page of a contact. It shows the organisation if that is given. */
export function openContact(user: Users, organisation: string | null = null): Promise<unknown> {
  const contact = Object.assign(new Users(user), { domainAlias: organisation });
  return Application.push('/contact-info-detail', { params: { user: contact }, transition: 'right' });
}
