import { Text } from 'react-native';
import { icons } from '~/core/src/generated/icons';
import { useLook } from '~/core/src/theme/look';

export type IconName = keyof typeof icons;
/** The size in design pixels. */
type IconProps = { icon: IconName; size: number; color?: string };

/** A sign of the icon fonts. Screen readers pass over it: the control around it has the label. */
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

/** A sign in the colour of the page's bar. */
export function IconWidget({ color, ...icon }: IconProps) {
  const { colors } = useLook();
  return <FaIconWidget color={color ?? colors.barIcon} {...icon} />;
}

/** The back mark of every bar and preview. */
export const ChevronLeftFaIcon = ({ color }: { color?: string }) => (
  <IconWidget icon="chevronLeft" size={20} color={color} />
);
