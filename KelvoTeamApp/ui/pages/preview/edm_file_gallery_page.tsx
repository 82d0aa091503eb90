import { useEffect, useState } from 'react';
import { isSeries } from '~/core/src/models/content/series';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { GalleryFrame } from './gallery_frame';
import { previewOfPublished } from './manuscript_preview';
import { LiveReaderWidget } from './readers/live_reader_widget';
import { ManuscriptReader } from './readers/manuscript_reader';

const closePlayers = () => EventBusUtil.fire('liveIjkPlayerClose');

/** Previews the published files of a category, starting with the one that was tapped. */
export default function EdmFileGalleryPage({ pubId: repository_id }: PageProps<'/content-edmFileGalleryPage'>) {
  const [{ edmFileList, edmFileIndex }] = useState(useMyContentDataProvider.getState);
  useEffect(() => closePlayers, []);
  return (
    <GalleryFrame items={edmFileList} start={edmFileIndex} isShowLine onTurn={closePlayers}>
      {({ id, series }) => {
        const file = { repository_id, id: id ?? 0 };
        if (isSeries(series, 'live')) return <LiveReaderWidget {...file} />;
        return <ManuscriptReader mediaNeedsTap find={() => previewOfPublished(file)} />;
      }}
    </GalleryFrame>
  );
}
