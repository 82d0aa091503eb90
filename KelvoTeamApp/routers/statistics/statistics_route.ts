import { page } from '~/core/src/router/route_table';
import { empty } from '../empty';

export const statisticsRoutes = {
  '/statistics-dataStatisticsHomepage': page(empty),
};
