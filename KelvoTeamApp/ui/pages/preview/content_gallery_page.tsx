import { useState } from 'react';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { FileGallery } from './readers/preview_reader';

/** Previews the files of a list in the user's repository, starting with the one that was tapped. */
export default function ContentGalleryPage() {
  const [{ dataList, dataIndex }] = useState(useMyContentDataProvider.getState);
  return <FileGallery items={dataList} start={dataIndex} />;
}
