import type { ReactNode } from 'react';
import type { Data } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { LargePicture } from '~/core/src/ui/pictures/picture_pager';
import { CheWiePlayerWidget } from '~/KelvoTeamApp/ui/components/player/che_wie_player_widget';
import { SoundPlayerWidget } from '~/KelvoTeamApp/ui/components/player/sound_player_widget';
import { previewOfData } from '../manuscript_preview';
import { FileReaderWidget } from './file_reader_widget';
import { Status } from './found';
import { ManuscriptReader } from './manuscript_reader';
import { PDFViewerCachedFromUrl } from './pdf_reader';

export const isPicture = ({ catalog }: Data): boolean => catalog === 'image';

const doc = (item: Data) => <ManuscriptReader find={() => previewOfData(item)} />;
const file = (item: Data) => <FileReaderWidget item={item} />;

/** The readers by catalog. */
const readers: Record<string, (item: Data) => ReactNode> = {
  image: ({ url }) => <LargePicture url={url ?? ''} />,
  doc,
  audio: ({ url, alias }) => <SoundPlayerWidget url={url ?? ''} name={alias} />,
  video: ({ url }) => <CheWiePlayerWidget url={url ?? ''} />,
  pdf: ({ url }) => <PDFViewerCachedFromUrl url={url} />,
  officedoc: file,
  officeexcel: file,
  officeppt: file,
};

/** Shows a file of a repository in the reader for its catalog. */
export function PreviewReader({ item }: { item: Data }) {
  const read = Object.hasOwn(readers, item.catalog ?? '') ? readers[item.catalog ?? ''] : undefined;
  return read ? read(item) : <Status text={S.nonsupportFilePreview} />;
}
