import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, StyleSheet } from 'react-native';
import { AboveKeyboard } from './above_keyboard';

test('a view above the keyboard moves when the open keyboard becomes higher', () => {
  let grow = (_news: { height: number }) => {};
  const addListener = (_event: 'change', listener: typeof grow) => {
    grow = listener;
    return { remove: () => undefined };
  };
  Object.assign(globalThis.expo.modules['KeyboardHeight'] as object, { addListener });
  render(<AboveKeyboard testID="place" />);
  const covered = () => StyleSheet.flatten(screen.getByTestId('place').props['style']).paddingBottom;
  const tell = (event: string, height: number) =>
    act(() => DeviceEventEmitter.emit(event, { endCoordinates: { height, screenY: 1334 - height } }));

  if (Platform.OS === 'ios') {
    tell('keyboardWillShow', 300);
    tell('keyboardWillShow', 380);
  } else {
    tell('keyboardDidShow', 300);
    act(() => grow({ height: 380 }));
  }
  expect(covered()).toBe(380);
  tell(Platform.OS === 'ios' ? 'keyboardWillHide' : 'keyboardDidHide', 0);
  expect(covered()).toBe(0);
});
