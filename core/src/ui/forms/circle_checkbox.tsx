import type { ReactNode } from 'react';
import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';

/** The round mark of whatever can be ticked. */
export function Tick({ value, size = 22 }: { value: boolean; size?: number }) {
  const { colors } = useLook();
  return (
    <FaIconWidget
      icon={value ? 'circleCheck' : 'circle'}
      size={size}
      color={value ? colors.secondaryVariant : colors.faint}
    />
  );
}

type Props = {
  value: boolean;
  /** Told the new value. The mark shows it once its owner does; without a handler it takes no taps. */
  onChanged?: ((value: boolean) => unknown) | undefined;
  /** What is chosen, for screen readers. */
  label?: string;
};

/** A mark that is a control of its own, since a tap beside it does something else. */
export function CircleCheckbox({ value, onChanged, label = S.choose }: Props) {
  const s = useStyles();
  return (
    <Tap
      role="checkbox"
      aria-checked={value}
      label={label}
      onPress={onChanged && (() => onChanged(!value))}
      style={[s.box, !onChanged && s.inert]}
    >
      <Tick value={value} />
    </Tap>
  );
}

type RowProps = { label: string; value: boolean; onToggle: () => unknown; children: ReactNode };

/** A row that a tap ticks, wherever it meets it. */
export function TickRow({ label, value, onToggle, children }: RowProps) {
  const s = useStyles();
  return (
    <Tap role="checkbox" aria-checked={value} label={label} style={s.row} onPress={onToggle}>
      <Tick value={value} />
      <View style={s.content}>{children}</View>
    </Tap>
  );
}

const useStyles = makeStyles(({ px }) => ({
  box: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  inert: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: px(18) },
  content: { flex: 1 },
}));
