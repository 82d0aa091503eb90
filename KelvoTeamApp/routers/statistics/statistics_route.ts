import { page } from '~/core/src/services/ui/route_table';
import { empty } from '../empty';

export const statisticsRoutes = {
  '/statistics-dataStatisticsHomepage': page(empty),
};
