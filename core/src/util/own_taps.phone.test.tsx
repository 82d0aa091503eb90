import { AppState, type GestureResponderEvent } from 'react-native';
import { isDeliberate, noteFinger, noteMove } from './own_taps';

test('a decision works after the phone has slept, although the clock of touches stops meanwhile', () => {
  jest.useFakeTimers();
  let timestamp = 1000;
  const pass = (milliseconds: number) => {
    jest.advanceTimersByTime(milliseconds);
    timestamp += milliseconds;
  };
  const touch = () => noteFinger({ nativeEvent: { pageX: 10, pageY: 10, timestamp } } as GestureResponderEvent);
  touch();
  jest.advanceTimersByTime(1500);
  for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) (hear as (state: string) => void)('active');
  noteMove();
  pass(600);
  touch();
  expect(isDeliberate()).toBe(true);
});
