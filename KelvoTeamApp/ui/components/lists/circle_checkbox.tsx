import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';

type Props = {
  value: boolean;
  /** Told the new value. The box shows it once its owner does; without a handler it takes no taps. */
  onChanged?: (value: boolean) => unknown;
  /** What is chosen, for screen readers. */
  label?: string;
};

/** The round check box of lists to choose from. */
export function CircleCheckbox({ value, onChanged, label = '选择' }: Props) {
  const s = useStyles();
  return (
    <Tap
      role="checkbox"
      aria-checked={value}
      label={label}
      onPress={onChanged && (() => onChanged(!value))}
      style={s.place}
    >
      {value ? (
        <View style={[s.disc, !onChanged && s.disabled]}>
          <View style={s.mark} />
        </View>
      ) : (
        <View style={s.ring} />
      )}
    </Tap>
  );
}

const useStyles = makeStyles(({ colors, isDarkMode }) => ({
  place: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 23.5, height: 23.5, borderRadius: 12, borderWidth: 1.5, borderColor: '#9E9E9E' },
  disc: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', backgroundColor: colors.filled },
  disabled: { backgroundColor: isDarkMode ? '#FFFFFF60' : '#00000060' },
  // The check mark: two sides of a turned box.
  mark: {
    width: 7.1,
    height: 12.2,
    marginTop: 4.2,
    borderRightWidth: 1.5,
    borderBottomWidth: 1.5,
    borderColor: '#FFFFFF',
    transform: [{ rotate: '45deg' }],
  },
}));
