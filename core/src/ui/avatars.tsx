import { Image } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { firstCharacters } from '~/core/src/util/characters';
import { img } from './images';
import { Text } from './text';

/** Sizes in design pixels. */
type Picture = { url: string | null | undefined; size: number };

/** The server writes "null" behind the path when a person has no picture. */
export const hasPicture = (url: string | null | undefined): url is string => Boolean(url) && !url?.endsWith('null');

/** A person's picture in a thin grey ring. */
export function UserAvatarWidget(picture: Picture) {
  const s = useStyles();
  return (
    <Disc size={picture.size} look={s.ring}>
      <AvatarPicture {...picture} />
    </Disc>
  );
}

/** A sender's picture, without a ring. */
export const NetIconAvatarWidget = (picture: Picture) => (
  <Disc size={picture.size}>
    <AvatarPicture {...picture} />
  </Disc>
);

/** The first two characters of a name. */
export function TextAvatar({ size, name, fontSize = 13 }: { size: number; name: string; fontSize?: number }) {
  const s = useStyles();
  const { px } = useLook();
  return (
    <Disc size={size} look={s.blue}>
      <Text numberOfLines={1} allowFontScaling={false} style={[s.name, { fontSize: px(fontSize) }]}>
        {firstCharacters(name, 2)}
      </Text>
    </Disc>
  );
}

/** Any mark on a coloured disc. */
export const CircleHeadIcon = ({ size, color, children }: { size: number; color: string; children: ReactNode }) => (
  <Disc size={size} look={{ backgroundColor: color }}>
    {children}
  </Disc>
);

function Disc({ size, look, children }: { size: number; look?: object; children: ReactNode }) {
  const s = useStyles();
  const { px } = useLook();
  return (
    <View style={[s.disc, { width: px(size), height: px(size), borderRadius: px(size) / 2 }, look]}>{children}</View>
  );
}

/** The default avatar shows before the picture, and in its place when there is none. */
function AvatarPicture({ url }: Picture) {
  const s = useStyles();
  const [failed, setFailed] = useState<string>();
  const nobody = img('home/default_avatar.png');
  const known = hasPicture(url) && url !== failed;
  return (
    <Image
      source={known ? { uri: url } : nobody}
      placeholder={nobody}
      placeholderContentFit="cover"
      recyclingKey={url ?? ''}
      onError={() => known && setFailed(url)}
      style={s.picture}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ring: { borderWidth: 1, borderColor: '#E6E6E6' },
  blue: { backgroundColor: colors.secondaryVariant },
  name: { color: '#FFFFFF' },
  picture: { width: '100%', height: '100%' },
}));
