import type { ReactNode } from 'react';
import type { Data } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { LargePicture } from '~/core/src/ui/pictures/picture_pager';
import { CheWiePlayerWidget } from '~/KelvoTeamApp/ui/components/player/che_wie_player_widget';
import { SoundPlayerWidget } from '~/KelvoTeamApp/ui/components/player/sound_player_widget';
import { GalleryFrame } from '../gallery_frame';
import { previewOfData } from '../manuscript_preview';
import { FileReaderWidget } from './file_reader_widget';
import { Status } from './found';
import { ManuscriptReader } from './manuscript_reader';
import { PDFViewerCachedFromUrl } from './pdf_reader';

const office = (item: Data) => <FileReaderWidget item={item} />;

/** The readers by catalog. */
const readers = new Map<string | null, (item: Data) => ReactNode>([
  ['image', ({ url }) => <LargePicture url={url ?? ''} />],
  ['doc', (item) => <ManuscriptReader find={() => previewOfData(item)} />],
  ['audio', ({ url, alias }) => <SoundPlayerWidget url={url ?? ''} name={alias} />],
  ['video', ({ url }) => <CheWiePlayerWidget url={url ?? ''} />],
  ['pdf', ({ url }) => <PDFViewerCachedFromUrl url={url} />],
  ['officedoc', office],
  ['officeexcel', office],
  ['officeppt', office],
]);

/** Shows files of a repository, each in the reader for its catalog. */
export const FileGallery = (files: { items: Data[]; start: number }) => (
  <GalleryFrame {...files} isPicture={({ catalog }) => catalog === 'image'}>
    {(item) => readers.get(item.catalog)?.(item) ?? <Status text={S.nonsupportFilePreview} />}
  </GalleryFrame>
);
