/** Gestures need no root in a browser; their library comes with the first page that has some. */
export { View as GestureRoot } from 'react-native';
