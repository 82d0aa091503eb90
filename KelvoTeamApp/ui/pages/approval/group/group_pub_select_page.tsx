import type { Id } from '~/core/src/models/model';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { DestinationPicker } from './destination_picker';

/** The folders of a repository's library. */
export default function GroupPubSelectPage({ pub_id }: PageProps<'/group-type-pub-select'>) {
  const load = async (id: Id) => {
    const { ok, data } = await MyContentService.categories({ id: pub_id, category_id: id });
    if (!ok) return undefined;
    if (!data?.length) return null;
    return data.map((folder) => ({ id: folder.id ?? 0, name: folder.alias ?? '', canOpen: folder.hasChild === true }));
  };
  return <DestinationPicker authorityType={1} load={load} />;
}
