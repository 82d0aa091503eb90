import { text } from '~/core/src/models/model';
import { get } from '~/core/src/networking/base_api';

export const StatisticsService = {
  /** The address of the page with the statistics. */
  getStatisticsWebpageUrl: get('mp/statistics', text()),
};
