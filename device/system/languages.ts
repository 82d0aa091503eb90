/** The user's languages in order of preference, like "zh-Hans-CN". */
export const preferredLanguages = (): readonly string[] =>
  globalThis.navigator?.languages ?? [Intl.DateTimeFormat().resolvedOptions().locale];
