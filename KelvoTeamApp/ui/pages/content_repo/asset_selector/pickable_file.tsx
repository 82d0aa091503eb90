import type { Data } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { TickRow } from '~/core/src/ui/forms/circle_checkbox';
import { AssetSelectorFooter } from '~/KelvoTeamApp/ui/components/asset_selector_footer';
import { ItemTile } from '../components/content_tile';
import type { Picked } from './use_picked';

export const PickableFile = ({ file, picked }: { file: Data; picked: Picked }) => (
  <TickRow label={file.alias ?? ''} value={picked.has(file)} onToggle={() => picked.toggle(file)}>
    <ItemTile item={file} />
  </TickRow>
);

/** Shows how many files are picked. Its button passes them to `onConfirm`. */
export const PickedFooter = ({ picked, onConfirm }: { picked: Picked; onConfirm: (files: Data[]) => unknown }) => (
  <AssetSelectorFooter label={`${S.choose}： (${picked.files.length})`} onConfirm={picked.confirm(onConfirm)} />
);
