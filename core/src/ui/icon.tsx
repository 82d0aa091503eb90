import { Asset } from 'expo-asset';
import { Text } from 'react-native';
import { icons } from '~/core/src/generated/icons';
import { useLook } from '~/core/src/theme/look';

export type IconName = keyof typeof icons;
type IconProps = { icon: IconName; size: number; color?: string };

// Phones carry the fonts within the app. A browser fetches them when the first sign is drawn, and leaves its place
// empty until then.
if (process.env.EXPO_OS === 'web' && typeof document !== 'undefined') {
  const files = {
    icons_regular: require('~/assets/icons_regular.ttf'),
    icons_solid: require('~/assets/icons_solid.ttf'),
  };
  for (const [family, file] of Object.entries(files))
    document.fonts.add(new FontFace(family, `url(${Asset.fromModule(file).uri})`, { display: 'block' }));
}

/** A sign of the icon fonts. Screen readers pass over it: the control around it has the label. */
export function FaIconWidget({ icon, size, color }: IconProps) {
  const { colors } = useLook();
  const { fontFamily, text } = icons[icon];
  const square = { fontSize: size, lineHeight: size, width: size, height: size, includeFontPadding: false };
  return (
    <Text aria-hidden allowFontScaling={false} style={{ fontFamily, color: color ?? colors.icon, ...square }}>
      {text}
    </Text>
  );
}

/** A sign in the colour of the page's bar. */
export function IconWidget({ color, ...icon }: IconProps) {
  const { colors } = useLook();
  return <FaIconWidget color={color ?? colors.barIcon} {...icon} />;
}

/** The back mark of every bar and preview. */
export const ChevronLeftFaIcon = ({ color }: { color?: string }) => (
  <IconWidget icon="chevronLeft" size={20} color={color} />
);
