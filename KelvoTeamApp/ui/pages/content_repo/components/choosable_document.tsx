import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import { TickRow } from '~/core/src/ui/forms/circle_checkbox';
import { EdmFileTile } from './edm_file_tile';

type RowProps = { file: EdmFile; isChosen: boolean; onToggle: () => void };

/** A document of a release library that can be ticked. */
export const ChoosableDocument = ({ file, isChosen, onToggle }: RowProps) => (
  <TickRow label={file.alias ?? ''} value={isChosen} onToggle={onToggle}>
    <EdmFileTile file={file} />
  </TickRow>
);
