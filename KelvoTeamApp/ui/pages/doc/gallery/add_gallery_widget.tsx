import { useEffect, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { showMediaSelectionMenu } from '~/KelvoTeamApp/ui/components/media/media_selector';
import { useGone } from '~/KelvoTeamApp/util/use_gone';
import type { Gallery, Picture } from './gallery';
import { ImageItem, TILE } from './image_item';

const GAP = 8;

/** The pictures of a gallery in a row, of which only those near the screen are rendered, and the button that adds more. */
export function AddGalleryWidget({ gallery, pictures }: { gallery: Gallery; pictures: Picture[] }) {
  const s = useStyles();
  const { px } = useLook();
  const strip = useRef<FlatList>(null);
  const signal = useGone();
  const step = px(TILE + GAP);

  // Pictures from the phone are added at the end, others at the front.
  const newestFile = pictures.at(-1)?.file;
  useEffect(() => {
    if (newestFile) strip.current?.scrollToEnd();
  }, [newestFile]);

  async function add() {
    const options = { mediaType: 'image', selectedMediaCount: 99, signal, upload: gallery.addFiles } as const;
    const items = await showMediaSelectionMenu(options);
    if (!items?.length) return;
    gallery.addItems(items);
    strip.current?.scrollToOffset({ offset: 0 });
  }

  return (
    <View style={s.line}>
      <FlatList
        ref={strip}
        horizontal
        data={pictures}
        keyExtractor={({ key }) => String(key)}
        getItemLayout={(_, index) => ({ index, length: step, offset: index * step })}
        initialNumToRender={5}
        windowSize={3}
        renderItem={({ item, index }) => <ImageItem picture={item} number={index + 1} gallery={gallery} />}
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        style={s.strip}
        contentContainerStyle={s.content}
      />
      <Tap label="添加图片" onPress={add} style={s.add}>
        <FaIconWidget icon="plus" size={24} color={s.plus.color} />
      </Tap>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  line: { flexDirection: 'row', marginTop: px(12), paddingRight: px(15) },
  strip: { flexGrow: 0 },
  content: { paddingLeft: px(15) },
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
