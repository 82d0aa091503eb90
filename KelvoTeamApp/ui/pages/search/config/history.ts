import { preference } from '~/device/storage/preferences';

const words = preference<string>('GLOBAL_SEARCH_HISTORY_TAG');

/** The words of earlier searches, the latest last. */
export const searchedWords = (): string[] => (words.read() ?? '').split(',').filter(Boolean);

/** Adds a word at the end. If it is there already, it moves. */
export const rememberWord = (word: string): void =>
  words.write([...searchedWords().filter((one) => one !== word), word].join(','));

export const forgetWords = (): void => words.write('');
