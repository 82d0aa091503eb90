import { Page } from '~/core/src/ui/pages/page';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { ContentList } from '../../components/content_list';
import { ListOrCards } from '../../components/list_or_cards';
import { inFolder, useFolderContent } from './use_folder_content';

/** A folder of the user's repository. */
export default function MyLatestSubPage({ parentId, parentName }: PageProps<'/content-mMyLatestSubPage'>) {
  const list = useFolderContent(inFolder(parentId));
  return (
    <Page title={parentName} actions={<ListOrCards />}>
      <ContentList list={list} isLatest endText="" />
    </Page>
  );
}
