import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { DateTimePickerTheme } from '../date_picker_theme';
import { DatePickerTitleWidget } from './date_picker_title_widget';

type Props = { onCancel: (() => void) | undefined; onConfirm: () => void; children: ReactNode };

/** Wheels side by side above their two buttons; either button closes the sheet after its callback has run. */
export function PickerFrame({ onCancel, onConfirm, children }: Props) {
  const close = useClose();
  const thenClose = (callback?: () => void) => () => {
    callback?.();
    close();
  };
  return (
    <View>
      <View style={styles.wheels}>{children}</View>
      <DatePickerTitleWidget onCancel={thenClose(onCancel)} onConfirm={thenClose(onConfirm)} />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: {
    height: DateTimePickerTheme.pickerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
  },
});
