import { Linking } from 'react-native';

/** Tells the link that opened the app, then each later one. */
export function listenLinks(onLink: (link: string) => void): () => void {
  const first = Linking.getInitialURL().then(
    (link) => link && onLink(link),
    () => undefined,
  );
  const listening = first.then(() => Linking.addEventListener('url', ({ url }) => onLink(url)));
  return () => void listening.then((subscription) => subscription.remove());
}

/** Has another app open an address, such as one of a phone number. A phone without such an app does nothing. */
export const openAddress = (address: string): Promise<unknown> => Linking.openURL(address).catch(() => undefined);
