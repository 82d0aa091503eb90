import { act } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createRouter } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { showPages } from '~/tests/show_pages';
import { FailedWidget } from './failed_widget';

const page = { fail: () => {} };
function Failing() {
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => void Object.assign(page, { fail: () => setFailed(true) }), []);
  return hasFailed ? <FailedWidget onRetry={() => {}} /> : null;
}

test('screen readers say a failure once, as soon as its page is in view', async () => {
  S.load('zh');
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const router = createRouter();
  await showPages({ '/': Failing, '/other': () => null });
  const settle = (change: () => unknown) =>
    act(async () => {
      change();
      await new Promise((done) => setTimeout(done, 20));
    });
  const visit = () => settle(() => router.push('/other'));
  const comeBack = () => settle(() => router.popUntil('/'));
  await visit();
  await settle(page.fail);
  expect(announce).not.toHaveBeenCalled();
  await comeBack();
  await visit();
  await comeBack();
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['加载失败']);
});
