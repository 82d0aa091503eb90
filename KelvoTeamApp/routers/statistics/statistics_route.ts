import { page } from '~/core/src/router/route_table';

export const statisticsRoutes = {
  '/statistics-dataStatisticsHomepage': page(
    () => import('~/KelvoTeamApp/ui/pages/statistics/data_statistics_homepage'),
  ),
};
