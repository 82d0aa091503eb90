import type { Id } from '~/core/src/models/model';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { DestinationPicker } from './destination_picker';

/** The category lists of a web site. */
export default function GroupWebChannelSelectPage({ rid, cid }: PageProps<'/group-web-channel-select'>) {
  const load = async (id: Id) => {
    const { ok, data } = await EnterPriseContentService.publishCategoryLists({ rid, cid, list_id: id });
    if (!ok) return undefined;
    if (!data?.length) return null;
    return data.map((list) => ({ id: list.id ?? 0, name: list.alias ?? '', canOpen: Boolean(list.childCount) }));
  };
  return <DestinationPicker authorityType={2} load={load} />;
}
