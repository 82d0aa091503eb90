import type { AppModel } from '~/core/src/models/workbench/app_list_model';
import { S } from '~/core/src/texts/l10n';
import { Application } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';

/** Shows a tab of the home page, by its place there. */
function showTab(index: number): void {
  Application.popUntil('/');
  EventBusUtil.fire('homePageJump', index);
}

/** Opens what a tile of the workbench stands for. */
export function openApp({ name }: AppModel): unknown {
  switch (name) {
    case S.sendManuscript:
      return Application.push('/doc-news', { transition: 'right' });
    case S.sendAtlas:
      return Application.push('/doc-gallery', { transition: 'right' });
    case S.sendVideo:
      return Application.push('/doc-video', { transition: 'right' });
    case S.sendSmallVideo:
      return Application.push('/doc-svideo', { transition: 'right' });
    case S.sendH5:
      return Application.push('/doc-h5-new', { transition: 'right' });
    case S.sendLive:
      return Application.push('/doc-live', { transition: 'right' });
    case '澈芯云审批':
      return showTab(1);
    case S.commentsManage:
      return Application.push('/workbench-comment');
    case S.myContent:
      return showTab(2);
    case S.inventoryDatabase:
      showTab(2);
      return EventBusUtil.fire('ContentRepoSelectEnterprise');
    case S.addressBook:
      return showTab(4);
    case '墨汀号审批':
      return Application.push('/workbench-official-account-approval');
    case '数据统计':
      return Application.push('/statistics-dataStatisticsHomepage');
  }
}
