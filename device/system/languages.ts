/** The languages that the user prefers, best first, as "zh-Hans-CN". */
export const preferredLanguages = (): readonly string[] =>
  globalThis.navigator?.languages ?? [Intl.DateTimeFormat().resolvedOptions().locale];
