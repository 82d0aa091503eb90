import { Linking } from 'react-native';

/** Calls the listener with the link that has started the app, if any, and with each later one. */
export function listenLinks(onLink: (link: string) => void): () => void {
  const first = Linking.getInitialURL().then(
    (link) => link && onLink(link),
    () => undefined,
  );
  const listening = first.then(() => Linking.addEventListener('url', ({ url }) => onLink(url)));
  return () => void listening.then((subscription) => subscription.remove());
}

/** Opens an address in another app, for instance a phone number. Does nothing if no app can open it. */
export const openAddress = (address: string): Promise<unknown> => Linking.openURL(address).catch(() => undefined);
