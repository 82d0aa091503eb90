import { ThrottleUtil } from './throttle_util';

test('taps within the time count once, on every button that shares the throttle', () => {
  jest.useFakeTimers();
  const throttle = new ThrottleUtil();
  const taps: string[] = [];
  const save = throttle.throttle(() => taps.push('save'), 3000);
  const next = throttle.throttle(() => taps.push('next'), 2000);
  for (const tap of [save, save, next]) {
    tap();
    jest.advanceTimersByTime(500);
  }
  expect(taps).toEqual(['save']);
  jest.advanceTimersByTime(1500);
  next();
  expect(taps).toEqual(['save', 'next']);
  jest.useRealTimers();
});
