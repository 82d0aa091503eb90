import type { Data } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { TickRow } from '~/core/src/ui/forms/circle_checkbox';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { AssetSelectorFooter } from '~/KelvoTeamApp/ui/components/asset_selector_footer';
import { ItemTile } from '../components/content_tile';
import type { Picked } from './use_picked';

/** A file with a checkbox. If only one can be picked, it has a check mark instead, and a tap on another row moves it there. */
export function PickableFile({ file, picked }: { file: Data; picked: Picked }) {
  const { colors } = useLook();
  const label = file.alias ?? '';
  const isPicked = picked.has(file);
  const toggle = () => picked.toggle(file);
  if (!picked.isSingle)
    return (
      <TickRow label={label} value={isPicked} onToggle={toggle}>
        <ItemTile item={file} />
      </TickRow>
    );
  const mark = <FaIconWidget icon="check" size={16} color={isPicked ? colors.secondaryVariant : 'transparent'} />;
  return (
    <Tap role="radio" aria-checked={isPicked} label={label} onPress={toggle}>
      <ItemTile item={file} trailing={mark} />
    </Tap>
  );
}

/** Shows how many files are picked. Its button passes them to `onConfirm`. */
export const PickedFooter = ({ picked, onConfirm }: { picked: Picked; onConfirm: (files: Data[]) => unknown }) => (
  <AssetSelectorFooter label={`${S.choose}： (${picked.files.length})`} onConfirm={picked.confirm(onConfirm)} />
);
