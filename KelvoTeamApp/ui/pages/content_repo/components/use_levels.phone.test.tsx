import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { useLevels } from './use_levels';

test('the screen reader says where the user is after each step into a folder and back', () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const leave = jest.fn();
  const { result } = renderHook(() => useLevels('内容库', leave));
  act(() => result.current.open({ alias: '素材' }));
  act(() => result.current.open({ alias: '现场图片' }));
  for (let step = 0; step < 3; step++) act(() => result.current.back());
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['素材', '现场图片', '素材', '内容库']);
  expect(leave).toHaveBeenCalledTimes(1);
});
