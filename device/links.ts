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
