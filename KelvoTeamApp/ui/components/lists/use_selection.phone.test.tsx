import { act, renderHook } from '@testing-library/react-native';
import { useSelection } from './use_selection';

test('ticked rows are returned in the order of the list, those that it no longer shows last', () => {
  const { result } = renderHook(() => useSelection((row: string) => row));
  for (const row of ['gone', 'b', 'c', 'a', 'c']) act(() => result.current.toggle(row));
  expect(result.current.among(['a', 'b', 'c'])).toEqual(['a', 'b', 'gone']);
  act(() => result.current.clear());
  expect(result.current.count).toBe(0);
});
