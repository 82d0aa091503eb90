import type { ReactNode } from 'react';
import { Image, View, type ViewProps, type ViewStyle } from 'react-native';
import type { AppModel } from '~/core/src/models/workbench/app_list_model';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { firstCharacters } from '~/core/src/util/characters';
import { imgAt } from './images';
import { NetworkPicture } from './network_picture';

/** Sizes in design pixels. */
type Picture = { url: string | null | undefined; size: number };

/** A person's avatar in a thin grey ring. */
export function UserAvatarWidget(picture: Picture) {
  const s = useStyles();
  return <NetIconAvatarWidget {...picture} look={s.ring} />;
}

/** An avatar, by itself without a ring. */
export function NetIconAvatarWidget({ url, size, look }: Picture & { look?: ViewStyle }) {
  const s = useStyles();
  // If a person has no picture, the address from the server ends with "null".
  const known = url?.endsWith('null') ? null : url;
  return (
    <Disc size={size} look={look}>
      <NetworkPicture url={known} placeholder="home/default_avatar.png" style={s.picture} />
    </Disc>
  );
}

/** The first two characters of a name. Screen readers skip them, because the name itself is beside them. */
export function TextAvatar({ size, name, fontSize = 13 }: { size: number; name: string; fontSize?: number }) {
  const s = useStyles();
  const { px } = useLook();
  return (
    <Disc size={size} look={s.blue} aria-hidden>
      <Text numberOfLines={1} style={[s.name, { fontSize: px(fontSize) }]}>
        {firstCharacters(name, 2)}
      </Text>
    </Disc>
  );
}

/** The icon of a tile of the workbench. */
export function WorkAppAvatar({ app, size }: { app: AppModel; size: number }) {
  const { px } = useLook();
  return <Image source={imgAt(app.imagePath ?? '')} style={{ width: px(size), height: px(size) }} />;
}

/** An icon on a coloured disc. */
export const CircleHeadIcon = ({ size, color, children }: { size: number; color: string; children: ReactNode }) => (
  <Disc size={size} look={{ backgroundColor: color }}>
    {children}
  </Disc>
);

type DiscProps = Pick<ViewProps, 'aria-hidden' | 'children'> & { size: number; look?: ViewStyle | undefined };

function Disc({ size, look, ...rest }: DiscProps) {
  const s = useStyles();
  const { px } = useLook();
  return <View {...rest} style={[s.disc, { width: px(size), height: px(size), borderRadius: px(size) / 2 }, look]} />;
}

const useStyles = makeStyles(({ colors }) => ({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ring: { borderWidth: 1, borderColor: colors.ring },
  blue: { backgroundColor: colors.filled },
  name: { color: colors.onFilled },
  picture: { width: '100%', height: '100%' },
}));
