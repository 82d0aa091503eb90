import { phoneStore } from './stores';

const zone = () => new Date().getTimezoneOffset();

/** The phone's time zone. It is the `key` of what shows times, so that they are written anew after a flight. */
export const useTimeZone = phoneStore(zone);

/**
 * Called when the user returns to the app, and before they choose a time. The phones' JavaScript engine doesn't notice by itself that
 * the time zone has changed: it remembers the offsets of the last 32 times that it was asked about. These 48 take their place, so it
 * asks the phone again.
 */
export function noticeTimeZone(): void {
  for (let month = 0; month < 48; month++) new Date(Date.UTC(2034, month)).getTimezoneOffset();
  useTimeZone.setState(zone(), true);
}
