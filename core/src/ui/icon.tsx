import { Text } from 'react-native';
import { icons } from '~/core/src/generated/icons';
import { useLook } from '~/core/src/theme/look';

export type IconName = keyof typeof icons;
type IconProps = { icon: IconName; size: number; color?: string };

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
