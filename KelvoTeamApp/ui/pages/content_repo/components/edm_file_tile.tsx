import type { ReactElement } from 'react';
import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import { TickRow } from '~/core/src/ui/forms/circle_checkbox';
import { ItemPicture, SeriesIcon } from '~/KelvoTeamApp/ui/components/pictures/content_icons';
import { ContentTile, lastChange } from './content_tile';
import { ItemStatusTag } from './status_tag';

type Props = { file: EdmFile; isCard?: boolean; trailing?: ReactElement };

/** A document of a release library, with its publish state. */
export const EdmFileTile = ({ file, ...tile }: Props) => (
  <ContentTile
    {...tile}
    name={file.alias}
    tag={<ItemStatusTag publishState={file.publishState} />}
    icon={<SeriesIcon series={file.series} />}
    picture={<ItemPicture catalog="doc" />}
    note={lastChange(file.updatedAt)}
  />
);

type ChoosableProps = { file: EdmFile; isChosen: boolean; onToggle: () => void };

export const ChoosableDocument = ({ file, isChosen, onToggle }: ChoosableProps) => (
  <TickRow label={file.alias ?? ''} value={isChosen} onToggle={onToggle}>
    <EdmFileTile file={file} />
  </TickRow>
);
