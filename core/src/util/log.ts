/** Logs to the console, but not in release builds. */
export function log(...parts: unknown[]): void {
  if (__DEV__) console.debug(...parts);
}
