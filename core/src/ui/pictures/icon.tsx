import { Text } from 'react-native';
import { icons } from '~/core/src/generated/icons';
import { useLook } from '~/core/src/theme/look';

export type IconName = keyof typeof icons;
/** The size in design pixels. */
type IconProps = { icon: IconName; size: number; color?: string };

/** An icon of the app's icon fonts. Screen readers skip it: the control around it has the label. */
export function FaIconWidget({ icon, size, color }: IconProps) {
  const { px, colors } = useLook();
  const { fontFamily, text } = icons[icon];
  const side = px(size);
  const square = { fontSize: side, lineHeight: side, width: side, height: side, includeFontPadding: false };
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      style={{ fontFamily, color: color ?? colors.itemSubTitleColor, ...square }}
    >
      {text}
    </Text>
  );
}

/** An icon in the colour of the app bar's icons. */
export function IconWidget({ color, ...icon }: IconProps) {
  const { colors } = useLook();
  return <FaIconWidget color={color ?? colors.barIcon} {...icon} />;
}

/** The back icon of app bars and previews. */
export const ChevronLeftFaIcon = ({ color }: { color?: string }) => (
  <IconWidget icon="chevronLeft" size={20} color={color} />
);
