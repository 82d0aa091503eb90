import type { ReactNode } from 'react';
import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';

/** The round icon of a checkbox. */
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
  /** Called with the new value; the parent must then change `value`. Without it the checkbox is disabled. */
  onChanged?: ((value: boolean) => unknown) | undefined;
  /** Label for screen readers. */
  label?: string;
};

/** A checkbox in a row where a tap beside it does something else. */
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

/** A row with a checkbox. A tap anywhere on it changes the value. */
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
