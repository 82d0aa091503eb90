import { act, renderHook } from '@testing-library/react-native';
import { bringApp } from '~/tests/app_state';
import { useMinute } from './use_minute';

test('when the user returns to the app, the time is right at once', () => {
  jest.useFakeTimers({ now: 0 });
  const { result } = renderHook(useMinute);
  jest.setSystemTime(8 * 3_600_000); // no timer has run meanwhile
  act(() => bringApp('active'));
  expect(result.current).toBe(8 * 3_600_000);
});
