/** What a developer wants to follow; release builds say nothing. */
export function log(...parts: unknown[]): void {
  if (__DEV__) console.debug(...parts);
}
