import { type Bands, ContentList } from '../../components/content_list';
import { inFolder, useFolderContent } from './use_folder_content';

/** What the user has used last: the folders and files at the top of the repository. */
export function MyLatestListPage(bands: Bands) {
  const list = useFolderContent(inFolder(0, { limit: 50 }));
  return <ContentList list={list} isLatest endText="" {...bands} />;
}
