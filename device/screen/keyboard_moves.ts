import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

/** iOS tells ahead of the keyboard's move, Android only afterwards. */
const when = Platform.OS === 'ios' ? 'Will' : 'Did';

/** Tells whenever the keyboard comes or goes; gives what ends that. */
export function listenKeyboard(onMove: (isOpen: boolean, event: KeyboardEvent) => void): () => void {
  const subscriptions = [
    Keyboard.addListener(`keyboard${when}Show`, (event) => onMove(true, event)),
    Keyboard.addListener(`keyboard${when}Hide`, (event) => onMove(false, event)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
