import { preferences } from '~/device/storage/preferences';

const KEY = 'GLOBAL_SEARCH_HISTORY_TAG';

/** The words that were searched for, the latest last. */
export const searchedWords = (): string[] => (preferences.read<string>(KEY) ?? '').split(',').filter(Boolean);

/** A word that was searched for before moves to the end. */
export const rememberWord = (word: string): void =>
  preferences.write(KEY, [...searchedWords().filter((one) => one !== word), word].join(','));

export const forgetWords = (): void => preferences.write(KEY, '');
