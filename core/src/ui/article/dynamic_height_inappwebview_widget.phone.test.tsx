import { renderAsync, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { InAPage } from '~/tests/in_a_page';
import { DynamicHeightInappwebviewWidget } from './dynamic_height_inappwebview_widget';

test('a tapped phone number opens the dialler and leaves the page as it is', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await renderAsync(<DynamicHeightInappwebviewWidget previewUrl="https://a.example/" />, { wrapper: InAPage });
  const { onShouldStartLoadWithRequest: goesTo } = screen.UNSAFE_getByType('WebView' as never).props;
  const addresses = ['https://b.example/', 'about:srcdoc', 'tel:027-85550199', 'weixin://dl/chat'];
  expect(addresses.map((url) => goesTo({ url }))).toEqual([true, true, false, false]);
  expect(openURL.mock.calls).toEqual([['tel:027-85550199']]);
});
