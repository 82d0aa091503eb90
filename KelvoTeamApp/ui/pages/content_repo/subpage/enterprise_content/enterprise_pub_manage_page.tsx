import { PagedList } from '~/core/src/ui/lists/paged_list';
import { useMyContentListShowMode } from '~/KelvoTeamApp/provider/content_repo/my_content_list_show_mode';
import { useSelectedRepoInfoProvider } from '~/KelvoTeamApp/provider/content_repo/selected_repo_info_provider';
import { Application } from '~/KelvoTeamApp/routers/application';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import type { Bands } from '../../components/content_list';
import { GroupTile } from '../../components/enterprise_tile';
import { useGroups } from './use_groups';

/** The groups in the mobile channel of a release library. */
export function EnterPrisePubManagePage(bands: Bands) {
  const pubId = useSelectedRepoInfoProvider(({ selectedRepoId }) => selectedRepoId);
  const isCard = useMyContentListShowMode(({ modeStatus }) => modeStatus);
  const list = useGroups(pubId);
  useEvent('ContentRepoSelectEnterpriseChild', list.renew);
  return (
    <PagedList list={list} columns={isCard ? 2 : 1} {...bands}>
      {(group) => (
        <GroupTile
          item={group}
          isCard={isCard}
          onPress={() =>
            Application.push('/content-mEnterPrisePubSubPage', {
              params: {
                parentId: group.id ?? 0,
                pubId: pubId ?? 0,
                channelId: list.channelId,
                parentName: group.alias ?? '',
              },
            })
          }
        />
      )}
    </PagedList>
  );
}
