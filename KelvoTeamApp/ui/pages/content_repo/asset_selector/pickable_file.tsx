import { Image, View } from 'react-native';
import type { Data } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { img } from '~/core/src/ui/pictures/images';
import { AssetSelectorFooter } from '~/KelvoTeamApp/ui/components/asset_selector_footer';
import { CircleCheckbox } from '~/KelvoTeamApp/ui/components/lists/circle_checkbox';
import { ContentItem } from '../components/content_tile';
import type { Picked } from './use_picked';

type Props = { file: Data; picked: Picked };

/** A file to pick: a tap picks the only one, a box each of several. */
export function PickableFile({ file, picked }: Props) {
  const s = useStyles();
  const isPicked = picked.has(file);
  const toggle = () => picked.toggle(file);
  if (picked.limit === 1)
    return (
      <ContentItem
        isCard={false}
        item={file}
        onPress={toggle}
        trailing={isPicked ? <Image source={img('approval/careof_check.png')} style={s.check} /> : undefined}
      />
    );
  return (
    <View style={s.row}>
      {picked.limit > 1 ? <CircleCheckbox label={file.alias ?? ''} value={isPicked} onChanged={toggle} /> : null}
      <View style={s.file}>
        <ContentItem isCard={false} item={file} />
      </View>
    </View>
  );
}

/** Says how many files are picked, and hands them on. */
export const PickedFooter = ({ picked, onConfirm }: { picked: Picked; onConfirm: (files: Data[]) => unknown }) => (
  <AssetSelectorFooter label={`${S.choose}： (${picked.files.length})`} onConfirm={picked.confirm(onConfirm)} />
);

const useStyles = makeStyles(({ px }) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: px(6) },
  file: { flex: 1, marginLeft: px(-12) },
  check: { width: px(18), height: px(18) },
}));
