import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useMinute } from './use_minute';

test('when the user returns to the app, the time is right at once', () => {
  jest.useFakeTimers({ now: 0 });
  const { result } = renderHook(useMinute);
  jest.setSystemTime(8 * 3_600_000); // no timer has run meanwhile
  act(() => {
    for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) hear('active');
  });
  expect(result.current).toBe(8 * 3_600_000);
});
