import type { AppModel } from '~/core/src/models/workbench/app_list_model';
import { optionalId, page, value } from '~/core/src/router/route_table';

export const workbenchRoutes = {
  '/workbench': page(() => import('~/KelvoTeamApp/ui/pages/workbench/workbench_home')),
  '/workbench-add': page(
    () => import('~/KelvoTeamApp/ui/pages/workbench/workbench_add'),
    { apps: value<AppModel[]>() },
    value<{ sortSelectList: AppModel[]; allmodelList: AppModel[] }>(),
  ),
  '/workbench-comment': page(() => import('~/KelvoTeamApp/ui/pages/workbench/workbench_comment')),
  '/workbench-batch': page(() => import('~/KelvoTeamApp/ui/pages/workbench/workbench_comment_batch'), {
    repo_id: optionalId,
  }),
};
