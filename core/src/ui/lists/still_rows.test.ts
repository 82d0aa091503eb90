import { scrollRange } from '~/core/src/ui/box_of';
import { type Snapshot, stillRows } from './still_rows';

const SCREEN = 300;

/** Each letter stands for 100 px of a row: in `abb`, b is twice as high as a. */
function list(
  letters: string,
  offset: number,
  { columns = 1, ...more }: Partial<Snapshot> & { columns?: number } = {},
) {
  const rows = new Map<string, { x: number; y: number }>();
  for (const [at, key] of [...letters].entries())
    if (!rows.has(key)) rows.set(key, { x: at % columns, y: Math.floor(at / columns) * 100 });
  const height = Math.ceil(letters.length / columns) * 100;
  return { top: 50, restsAt: undefined, offset, range: height - SCREEN, height, rows, ...more };
}
const atStart = { restsAt: 'start' } as const;
const atEnd = { restsAt: 'end' } as const;

test.each<[string, Snapshot, Snapshot, string]>([
  ['the user scrolls', list('abcdefgh', 200), list('abcdefgh', 400), 'cde'],
  ['a row above the screen is removed', list('abcdefgh', 200), list('bcdefgh', 100), 'cde'],
  ['a visible row is removed', list('abcdefgh', 200), list('abcefgh', 200), 'c'],
  ['the first visible row is removed', list('abcdefgh', 200), list('abdefgh', 200), 'de'],
  ['the first visible row is sorted to the start', list('abcdefgh', 200), list('cabdefgh', 200), 'de'],
  ['at the end of the list, those above a removed row move down', list('abcdef', 300), list('abcdf', 200), 'f'],
  ['at its start the list shows a new row', list('abcdef', 0, atStart), list('xabcdef', 0, atStart), ''],
  ['with another query the list returns to its start', list('abcdef', 100), list('abcdef', 0, { query: '' }), ''],
  ['a row becomes higher', list('abcdef', 0, atStart), list('abbcdef', 0, atStart), 'ab'],
  ['something appears above the list', list('abcdef', 100), list('abcdef', 100, { top: 90 }), ''],
  ['cards change their column', list('abcdef', 0, { columns: 2 }), list('bcdef', 0, { columns: 2 }), ''],
  ['a chat shows a new row at its end', list('abcdef', 300, atEnd), list('abcdefg', 400, atEnd), ''],
  ['a chat loads older rows', list('abcdef', 300, atEnd), list('xyabcdef', 500, atEnd), 'def'],
])('rows that are still at their place: %s', (_, before, after, still) => {
  const visible = [...before.rows].filter(([, { y }]) => y >= before.offset && y < before.offset + SCREEN);
  expect([...stillRows({ ...before, rows: new Map(visible) }, after)].join('')).toBe(still);
});

test('how far a list can scroll, on a phone: FlashList keeps a view far below its rows', () => {
  const scroller = { clientHeight: 600, scrollHeight: 1_000_000, getInnerViewRef: () => ({ clientHeight: 800 }) };
  expect(scrollRange(scroller)).toBe(200);
});
