import { useState } from 'react';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { GalleryFrame } from './gallery_frame';
import { previewOfPublished } from './manuscript_preview';
import { ManuscriptReader } from './readers/manuscript_reader';

/** Previews the entries in an area of a channel's list, starting with the one that was tapped. */
export default function EpmAreasGalleryPage({ pubId: repository_id }: PageProps<'/content-mEpmAreasGalleryPage'>) {
  const [{ epmAreasList, epmAreasIndex }] = useState(useMyContentDataProvider.getState);
  return (
    <GalleryFrame items={epmAreasList} start={epmAreasIndex} isShowLine>
      {({ targetId }) => (
        <ManuscriptReader mediaNeedsTap find={() => previewOfPublished({ repository_id, id: targetId ?? 0 })} />
      )}
    </GalleryFrame>
  );
}
