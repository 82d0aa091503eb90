import { ListKind } from '~/core/src/models/content/enterprise/epm_contentllist_model';
import type { Id } from '~/core/src/models/model';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { DestinationPicker, type Place } from './destination_picker';

const placeOf = (id: Id | null, alias: string | null, relationType: number | null): Place => ({
  id: id ?? 0,
  name: alias ?? '',
  canOpen: relationType === ListKind.cascade,
});

/** The publish lists in a group of an app. A cascade can be opened: it contains other lists. */
export default function GroupChannelSelectPage({ rid, cid, gid }: PageProps<'/group-type-channel-select'>) {
  const load = async (id: Id) => {
    if (id === 0) {
      const { ok, data } = await EnterPriseContentService.epmContentList({ rid, cid, gid });
      if (!ok) return undefined;
      return data?.length ? data.map((list) => placeOf(list.id, list.alias, list.relationType)) : null;
    }
    const { ok, data } = await EnterPriseContentService.epmAreaList({ id, type: 'contents' });
    if (!ok) return undefined;
    const entries = data?.contents && (data.contents.datas ?? []);
    return (
      entries
        ?.filter((entry) => entry.relationType !== ListKind.link)
        .map((entry) => placeOf(entry.targetId, entry.alias, entry.relationType)) ?? null
    );
  };
  return <DestinationPicker authorityType={2} load={load} />;
}
