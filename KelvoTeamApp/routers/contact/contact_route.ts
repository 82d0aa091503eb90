import type { Users } from '~/core/src/models/contact/contact_list_model';
import { page, value } from '~/core/src/router/route_table';
import { empty } from '../empty';

export const contactRoutes = {
  '/contact': page(empty),
  '/contact-group': page(empty),
  '/contact-all-user': page(empty),
  '/contact-info-detail': page(empty, { user: value<Users>() }),
};
