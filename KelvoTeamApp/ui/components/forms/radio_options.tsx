import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

type Option<T> = { value: T; label: string };
type Props<T> = {
  /** The name of the group for screen readers. */
  label: string;
  options: readonly Option<T>[];
  /** If no option has this value, none is marked. */
  value: T;
  onChange: (value: T) => void;
  /** The number of columns. By default each option is as wide as its text. */
  columns?: number;
};

/** A group of options, of which one is chosen. */
export function RadioOptions<T>({ label, options, value, onChange, columns }: Props<T>) {
  const s = useStyles();
  return (
    <View role="radiogroup" aria-label={label} style={[s.options, columns ? null : s.free]}>
      {options.map((option) => (
        <View key={option.label} style={columns ? { width: `${100 / columns}%` } : null}>
          <RadioOption label={option.label} isChosen={option.value === value} onChoose={() => onChange(option.value)} />
        </View>
      ))}
    </View>
  );
}

type OptionProps = { label: string; isChosen: boolean; onChoose: () => void };

export function RadioOption({ label, isChosen, onChoose }: OptionProps) {
  const s = useStyles();
  return (
    <Tap role="radio" aria-checked={isChosen} onPress={onChoose} style={s.option}>
      <View style={[s.ring, isChosen && s.chosen]}>{isChosen ? <View style={s.dot} /> : null}</View>
      <Text style={s.label}>{label}</Text>
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  options: { flexDirection: 'row', flexWrap: 'wrap' },
  free: { columnGap: px(14) },
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: px(6) },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: colors.itemSubTitleColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { borderColor: colors.secondaryVariant },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.secondaryVariant },
  label: { ...text.bodyText2, flexShrink: 1 },
}));
