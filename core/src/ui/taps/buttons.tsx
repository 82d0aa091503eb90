import type { TextStyle } from 'react-native';
import { IN_BARS, useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { quoted } from '~/core/src/util/characters';
import { Tap } from './tap';

/** Lengths in design pixels. */
type Props = {
  text: string;
  /** For a button that each item of a list has: the item's name, which screen readers say after the text. */
  item?: string | null | undefined;
  onPressed?: () => unknown;
  /** Without it the button fills the width of its parent. */
  width?: number;
  height?: number;
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'];
};

/** Minimum height of the area that reacts to touches, even if the button is drawn lower. */
const FINGER = 44;

/** A button with a blue outline, for the secondary choice. */
export function BorderButton({ borderWidth = 0.5, ...button }: Props & { borderWidth?: number }) {
  const s = useStyles();
  const { px } = useLook();
  return <Button {...button} look={[s.outlined, { borderWidth: px(borderWidth) }]} label={s.outlinedLabel} />;
}

/** A button filled with blue, for the main choice. */
export function BackgroundBtn({ radius = 3, fontWeight = '500', ...button }: Props & { radius?: number }) {
  const s = useStyles();
  const { px } = useLook();
  return (
    <Button {...button} fontWeight={fontWeight} look={[s.filled, { borderRadius: px(radius) }]} label={s.filledLabel} />
  );
}

/** A button without a frame: blue text, aligned to the right. */
export function WordButton(button: Props) {
  const s = useStyles();
  return <Button fontWeight="500" {...button} look={s.word} label={s.wordLabel} />;
}

type ButtonLook = { look: React.ComponentProps<typeof Tap>['style']; label: TextStyle };

function Button({
  text,
  item,
  onPressed,
  width,
  height = 35,
  fontSize = 14,
  fontWeight = '400',
  look,
  label,
}: Props & ButtonLook) {
  const s = useStyles();
  const { px, scale } = useLook();
  const slop = Math.max(0, (FINGER - px(height)) / 2);
  return (
    <Tap
      label={item ? `${text}${quoted(item)}` : undefined}
      onPress={onPressed}
      hitSlop={{ top: slop, bottom: slop }}
      style={[s.button, { minHeight: px(height) }, width !== undefined && { width: px(width) }, look]}
    >
      <Text numberOfLines={1} style={[label, { fontSize: scale(px(fontSize), IN_BARS), fontWeight }]}>
        {text}
      </Text>
    </Tap>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  button: { alignItems: 'center', justifyContent: 'center' },
  outlined: { borderRadius: 3, borderColor: colors.outline },
  outlinedLabel: { color: colors.secondaryVariant },
  filled: { backgroundColor: colors.filled },
  filledLabel: { color: colors.onFilled },
  word: { alignItems: 'flex-end' },
  wordLabel: { color: colors.secondaryVariant },
}));
