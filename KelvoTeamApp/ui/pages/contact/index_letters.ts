import { pinyin } from 'pinyin-pro';
import type { Users } from '~/core/src/models/contact/contact_list_model';

export type IndexedUser = { user: Users; letter: string; pinyin: string };

/** How a name is read, in lower case. Its first character is a surname, which some characters read otherwise. */
const readingOf = (name: string) =>
  pinyin(name, { toneType: 'none', surname: 'head', type: 'array', nonZh: 'consecutive' }).join(' ').toLowerCase();

const letterOf = (reading: string) => (/^[a-z]/.test(reading) ? (reading[0] ?? '').toUpperCase() : '#');

/** Everybody from A to Z, and whoever begins with no letter behind them. */
export const indexed = (users: Users[]): IndexedUser[] =>
  users
    .map((user) => {
      const reading = readingOf(user.alias ?? '');
      return { user, letter: letterOf(reading), pinyin: reading };
    })
    .sort(
      (one, other) =>
        Number(one.letter === '#') - Number(other.letter === '#') ||
        (one.pinyin < other.pinyin ? -1 : Number(one.pinyin > other.pinyin)),
    );
