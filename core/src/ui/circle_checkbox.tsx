import { StyleSheet, View } from 'react-native';
import { Tap } from './tap';

type Props = {
  value: boolean;
  /** Told the new value. The box shows it once its owner does; without a handler it takes no taps. */
  onChanged?: ((value: boolean) => unknown) | undefined;
  /** What is chosen, for screen readers. */
  label?: string;
};

/** The round check box of lists to choose from. */
export function CircleCheckbox({ value, onChanged, label = '选择' }: Props) {
  return (
    <Tap
      role="checkbox"
      aria-checked={value}
      label={label}
      onPress={onChanged && (() => onChanged(!value))}
      style={styles.place}
    >
      {value ? (
        <View style={[styles.disc, !onChanged && styles.disabled]}>
          <View style={styles.mark} />
        </View>
      ) : (
        <View style={styles.ring} />
      )}
    </Tap>
  );
}

const styles = StyleSheet.create({
  place: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 23.5, height: 23.5, borderRadius: 12, borderWidth: 1.5, borderColor: '#9E9E9E' },
  disc: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', backgroundColor: '#3375FE' },
  disabled: { backgroundColor: '#00000060' },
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
});
