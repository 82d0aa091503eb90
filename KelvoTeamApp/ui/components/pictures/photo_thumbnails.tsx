import { View } from 'react-native';
import { showDialog } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { NetworkPicture } from '~/core/src/ui/pictures/network_picture';
import { Tap } from '~/core/src/ui/taps/tap';
import { PhotoViewGalleryScreen } from './photo_view_gallery_screen';

/** Small pictures in rows. A tap opens a picture in full screen, and the user can swipe to the others. */
export function PhotoThumbnails({ images }: { images: string[] }) {
  const s = useStyles();
  return (
    <View style={s.row}>
      {images.map((url, index) => (
        <Tap
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice.
          key={index}
          label={`图片${index + 1}`}
          onPress={() => showDialog(<PhotoViewGalleryScreen images={images} index={index} />)}
        >
          <NetworkPicture url={url} contentFit="cover" style={s.picture} />
        </Tap>
      ))}
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: px(10) },
  picture: { width: px(72), height: px(55), borderRadius: px(3) },
}));
