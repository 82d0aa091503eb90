import { isWebAddress } from '~/core/src/util/web_address';
import { openAddress } from '~/device/system/links';
import type { WebViewProps } from '~/device/web_view/page_bridge';
import { WebView } from '~/device/web_view/web_view';

const openLink = (url: unknown) => {
  if (isWebAddress(url)) void openAddress(url);
};

/** Shows a page made by `closedPage`. The page has no address, so it can't access the app's files and storage. */
export const ClosedWebView = ({ html, handlers, ...view }: Omit<WebViewProps, 'source'> & { html: string }) => (
  <WebView
    source={{ html, base: 'about:blank' }}
    allow={(url) => url.startsWith('about:')}
    handlers={{ openLink, ...handlers }}
    {...view}
  />
);
