import { useRef } from 'react';
import { FlatList } from 'react-native';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { showMediaSelectionMenu } from '~/KelvoTeamApp/ui/components/media/media_selector';
import { useGone } from '~/KelvoTeamApp/util/use_gone';
import type { Gallery, Picture } from './gallery';
import { ImageItem, TILE } from './image_item';

const GAP = 8;

/** The pictures of a gallery in a row. Only those near the screen are rendered. */
export function AddGalleryWidget({ gallery, pictures }: { gallery: Gallery; pictures: Picture[] }) {
  const s = useStyles();
  const { px } = useLook();
  const strip = useRef<FlatList>(null);
  const signal = useGone();
  const step = px(TILE + GAP);

  async function add() {
    const options = { mediaType: 'image', selectedMediaCount: 99, signal, upload: gallery.addFiles } as const;
    const items = await showMediaSelectionMenu(options);
    if (!items?.length) return;
    gallery.addItems(items);
    strip.current?.scrollToOffset({ offset: 0 });
  }

  return (
    <FlatList
      ref={strip}
      horizontal
      data={pictures}
      keyExtractor={({ key }) => String(key)}
      getItemLayout={(_, index) => ({ index, length: step, offset: index * step })}
      initialNumToRender={5}
      windowSize={3}
      renderItem={({ item, index }) => <ImageItem picture={item} number={index + 1} gallery={gallery} />}
      ListFooterComponent={
        <Tap label="添加图片" onPress={add} style={s.add}>
          <FaIconWidget icon="plus" size={24} color={s.plus.color} />
        </Tap>
      }
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={s.strip}
      contentContainerStyle={s.content}
    />
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  strip: { flexGrow: 0, marginTop: px(12) },
  content: { paddingHorizontal: px(15) },
  add: {
    width: px(TILE),
    height: px(TILE),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.itemSubTitleColor,
    borderRadius: px(6),
  },
  plus: { color: colors.itemSubTitleColor },
}));
