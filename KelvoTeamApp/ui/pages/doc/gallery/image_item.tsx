import { Image } from 'expo-image';
import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { Tap } from '~/core/src/ui/taps/tap';
import { showSimpleDialog } from '~/KelvoTeamApp/ui/components/dialog/simple_dialog';
import { RemoveButton } from '~/KelvoTeamApp/ui/components/media/remove_button';
import { UploadCover } from '~/KelvoTeamApp/ui/components/media/upload_cover';
import { addressOf } from '../templates/mixins/media_record';
import type { Gallery, Picture } from './gallery';

/** The side of a tile in design pixels. */
export const TILE = 102;

const menu = [
  { value: true, label: '删除图片' },
  { value: false, label: S.cancel },
];

type Props = { picture: Picture; number: number; gallery: Gallery };

/** A picture of the gallery, with the progress of its upload. */
export function ImageItem({ picture, number, gallery }: Props) {
  const s = useStyles();
  const { file, record, state } = picture;
  const remove = () => gallery.remove(picture);
  const askToRemove = async () => {
    if (await showSimpleDialog(menu)) remove();
  };
  return (
    <View style={s.place}>
      <Tap label={`图片${number}`} onPress={state === 'uploaded' ? askToRemove : undefined} style={s.tile}>
        {file ? (
          // `enforceEarlyResizing`: a photo of twelve megapixels is decoded at the size of its tile.
          <Image alt="" source={{ uri: file.uri }} enforceEarlyResizing recyclingKey={file.uri} style={s.picture} />
        ) : (
          <CustomNetworkImage url={record && addressOf(record)} />
        )}
      </Tap>
      {state === 'uploaded' ? null : (
        <View style={[s.tile, s.above]}>
          <UploadCover
            isSmall
            progress={state === 'uploading' ? gallery.progress : undefined}
            hasFailed={state === 'failed'}
            onRetry={() => gallery.retry(picture)}
          />
        </View>
      )}
      {state === 'uploaded' || state === 'failed' ? (
        <RemoveButton label={`删除图片${number}`} onRemove={remove} />
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  place: { width: px(TILE), height: px(TILE), marginRight: px(8) },
  tile: {
    width: '100%',
    height: '100%',
    overflow: 'hidden',
    borderRadius: px(6),
    backgroundColor: colors.itemThickDividerLineColor,
  },
  above: { position: 'absolute', backgroundColor: 'transparent' },
  picture: { width: '100%', height: '100%' },
}));
