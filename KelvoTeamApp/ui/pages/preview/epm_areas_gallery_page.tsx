import { useState } from 'react';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { GalleryFrame } from './gallery_frame';
import { previewOfPublished } from './manuscript_preview';
import { ManuscriptReader } from './readers/manuscript_reader';

/** The entries of a publish list's area, beginning with the one that was tapped. */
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
