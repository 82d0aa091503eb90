import { AppState } from 'react-native';

/**
 * Touch events have their own clock, which stops while the phone sleeps, and arrive late when the app is busy. The smallest
 * difference to `Date.now()` that was seen is the offset between the clocks. It is measured again after each sleep.
 */
let offset = Number.POSITIVE_INFINITY;
AppState.addEventListener('change', () => {
  offset = Number.POSITIVE_INFINITY;
});

/** When a finger touched the screen, as `Date.now()` would have told it then. */
export function timeOfTouch(timestamp: number): number {
  const delay = Date.now() - timestamp - offset;
  if (delay < 0 || delay > 2000) offset = Date.now() - timestamp;
  return timestamp + offset;
}
