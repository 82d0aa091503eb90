/** Browsers need no root view for gestures, so the gesture library is loaded only with the first page that uses it. */
export { View as GestureRoot } from 'react-native';
