import { page } from '~/core/src/router/route_table';
import { empty } from '../empty';

export const teamRoutes = {
  '/team': page(empty),
};
