import { type Bands, ContentList } from '../../components/content_list';
import { inFolder, useFolderContent } from './use_folder_content';

/** The folders and files at the top level of the user's repository. */
export function MyLatestListPage(bands: Bands) {
  const list = useFolderContent(inFolder(0, { limit: 50 }));
  return <ContentList list={list} isLatest endText="" {...bands} />;
}
