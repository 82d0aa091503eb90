import { preferences } from '~/device/storage/preferences';

const KEY = 'GLOBAL_SEARCH_HISTORY_TAG';

/** The words of earlier searches, the latest last. */
export const searchedWords = (): string[] => (preferences.read<string>(KEY) ?? '').split(',').filter(Boolean);

/** Adds a word at the end. If it is there already, it moves. */
export const rememberWord = (word: string): void =>
  preferences.write(KEY, [...searchedWords().filter((one) => one !== word), word].join(','));

export const forgetWords = (): void => preferences.write(KEY, '');
