import { page } from '~/core/src/services/ui/route_table';
import { empty } from '../empty';

export const teamRoutes = {
  '/team': page(empty),
};
