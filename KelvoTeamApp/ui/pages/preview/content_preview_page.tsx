import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { FileGallery } from './readers/preview_reader';

/** Previews one file of a repository. */
export default function ContentPreviewPage({ data }: PageProps<'/content-contentPreviewPage'>) {
  return <FileGallery items={data ? [data] : []} start={0} />;
}
