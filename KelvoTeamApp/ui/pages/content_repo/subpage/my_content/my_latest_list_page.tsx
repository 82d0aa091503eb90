import { type Bands, ContentList } from '../../components/content_list';
import { useFolderContent } from './use_folder_content';

/** What the user has used last: the folders and files at the top of the repository. */
export function MyLatestListPage(bands: Bands) {
  const list = useFolderContent({ where: 'state__in:1|3,directory_id:0', limit: 50 });
  return <ContentList list={list} isLatest endText="" {...bands} />;
}
