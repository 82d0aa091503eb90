import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { customTextSnackBar, EasyLoadingInit, KvyToast } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { OverlayHost } from './overlay_host';

test('screen readers say short messages, and once that the user has to wait if it takes long', () => {
  S.load('zh');
  jest.useFakeTimers();
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  render(<OverlayHost />, { wrapper: SafeAreaProvider });
  act(() => KvyToast.buildToast('已复制'));
  act(() => customTextSnackBar('保存成功'));
  for (const milliseconds of [1000, 5000]) {
    let finish = () => {};
    act(() => {
      finish = EasyLoadingInit.configLoading();
    });
    act(() => jest.advanceTimersByTime(milliseconds));
    act(finish);
  }
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['已复制', '保存成功', '请稍候']);
});

test('a message that appears at the very end of another one stays', () => {
  jest.useFakeTimers();
  render(<OverlayHost />, { wrapper: SafeAreaProvider });
  act(() => customTextSnackBar('保存成功'));
  act(() => {
    customTextSnackBar('提交失败');
    jest.advanceTimersByTime(1400); // the first one ends before the other one is drawn
  });
  expect(screen.getByText('提交失败')).toBeOnTheScreen();
});
