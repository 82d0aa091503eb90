import { Image, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

/** The icon of libraries in lists to choose from. */
export const libraryImage: ImageName = 'subscription/icon_pub.png';

type Props = {
  image: ImageName;
  name: string | null;
  note?: string;
  /** True if a tap chooses the row. Otherwise it opens a further page, and the row has an arrow. */
  isChoice?: boolean;
  onPress: () => unknown;
};

/** A repository, channel or group in the pages for choosing a publish destination. */
export function DestinationRow({ image, name, note, isChoice = false, onPress }: Props) {
  const s = useStyles();
  return (
    <Tap style={s.row} onPress={onPress}>
      <Image source={img(image)} style={s.image} />
      <View style={s.texts}>
        <Text numberOfLines={1} style={s.name}>
          {name}
        </Text>
        {note ? <Text style={s.note}>{note}</Text> : null}
      </View>
      {!isChoice && <FaIconWidget icon="chevronRight" size={12} />}
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: {
    minHeight: px(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(18),
    paddingVertical: px(9),
  },
  image: { width: px(24), height: px(24) },
  texts: { flex: 1, gap: px(3) },
  name: text.bodyText1,
  note: { ...text.caption4, color: colors.itemSubTitleColor },
}));
