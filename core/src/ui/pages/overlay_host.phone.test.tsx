import { act, render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { customTextSnackBar, KvyToast } from '~/core/src/router/overlay';
import { OverlayHost } from './overlay_host';

test('short messages are announced by the screen reader', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  render(<OverlayHost />, { wrapper: SafeAreaProvider });
  act(() => KvyToast.buildToast('已复制'));
  act(() => customTextSnackBar('保存成功'));
  expect(announce.mock.calls).toEqual([['已复制'], ['保存成功']]);
});
