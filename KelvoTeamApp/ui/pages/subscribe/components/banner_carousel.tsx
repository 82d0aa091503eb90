import { useState } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Pager } from '~/core/src/ui/pages/pager';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';

/** Pictures to swipe through, with a dot for each. Its height stays the same without pictures. */
export function BannerCarousel({ images }: { images: (string | null)[] }) {
  const s = useStyles();
  const [page, setPage] = useState(0);
  return (
    <View style={s.strip}>
      {images.length > 0 && (
        <Pager
          count={images.length}
          page={page}
          onPage={setPage}
          renderPage={(at) => <CustomNetworkImage url={images[at]} />}
        />
      )}
      <View style={s.dots}>
        {images.length > 1 &&
          images.map((_, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot has nothing but its position.
            <View key={at} style={[s.dot, at === page && s.current]} />
          ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  strip: { height: px(210), backgroundColor: colors.itemThickDividerLineColor },
  dots: {
    position: 'absolute',
    bottom: px(10),
    alignSelf: 'center',
    flexDirection: 'row',
    gap: px(6),
    pointerEvents: 'none',
  },
  dot: { width: px(6), height: px(6), borderRadius: px(3), backgroundColor: `${colors.onFilled}80` },
  current: { backgroundColor: colors.onFilled },
}));
