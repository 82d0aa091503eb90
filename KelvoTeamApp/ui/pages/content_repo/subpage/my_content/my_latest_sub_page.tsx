import { Page } from '~/core/src/ui/page';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { ContentList } from '../../components/content_list';
import { ListOrCards } from '../../components/list_or_cards';
import { useFolderContent } from './use_folder_content';

/** One folder of the own repository. */
export default function MyLatestSubPage({ parentId, parentName }: PageProps<'/content-mMyLatestSubPage'>) {
  const list = useFolderContent({ where: `state__in:1|3,directory_id:${parentId}` });
  return (
    <Page title={parentName} actions={<ListOrCards />}>
      <ContentList list={list} isLatest endText="" />
    </Page>
  );
}
