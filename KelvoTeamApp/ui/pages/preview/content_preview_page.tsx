import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { GalleryFrame } from './gallery_frame';
import { isPicture, PreviewReader } from './readers/preview_reader';

/** Previews one file of a repository. */
export default function ContentPreviewPage({ data }: PageProps<'/content-contentPreviewPage'>) {
  return (
    <GalleryFrame items={data ? [data] : []} start={0} isPicture={isPicture}>
      {(item) => <PreviewReader item={item} />}
    </GalleryFrame>
  );
}
