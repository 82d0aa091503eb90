import { pinyin } from 'pinyin-pro';
import type { Users } from '~/core/src/models/contact/contact_list_model';

export type IndexedUser = { user: Users; letter: string; pinyin: string };

/** The pinyin of a name, in lower case. Some characters are pronounced differently in a surname, which comes first. */
const readingOf = (name: string) =>
  pinyin(name, { toneType: 'none', surname: 'head', type: 'array', nonZh: 'consecutive' }).join(' ').toLowerCase();

const letterOf = (reading: string) => (/^[a-z]/.test(reading) ? (reading[0] ?? '').toUpperCase() : '#');

/** Sorts users by pinyin from A to Z. Those whose names don't begin with a letter come last, under "#". */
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
