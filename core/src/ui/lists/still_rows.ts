/** A list at one moment. All lengths are in pixels. */
export type Snapshot = {
  /** Where the first row is on the screen while the list isn't scrolled. */
  top: number;
  /** The edge at which the list rests: the start of its rows, or their end in a list like a chat. */
  restsAt: 'start' | 'end' | undefined;
  /** Which rows the user has asked for. With another query the list returns to its start. */
  query?: string;
  /** How far the list is scrolled, and how far it can scroll. */
  offset: number;
  range: number;
  /** The height of all rows together. */
  height: number;
  /** Where some of the rows are, measured from the start of the first row, by their keys. */
  rows: ReadonlyMap<string, { x: number; y: number }>;
};

/** Moves of less than this many pixels don't count. */
const ROUNDING = 1;

/**
 * The rows of `before` that are still at the same place of the screen, or would be if the user hadn't scrolled.
 *
 * When its rows change, a list scrolls by itself, so that a visible row stays where it is. Near its end it can't scroll far
 * enough. For example, c is removed:
 *
 *     in the middle    a |b c d| e f  →  a |b d e| f
 *     at the end       a |b c d|      →    |a b d|      b has moved down
 */
export function stillRows(before: Snapshot, after: Snapshot): Set<string> {
  const moved = after.top - before.top - scrolledByItself(before, after);
  const still = new Set<string>();
  for (const [key, { x, y }] of before.rows) {
    const now = after.rows.get(key);
    if (now?.x === x && Math.abs(now.y - y + moved) <= ROUNDING) still.add(key);
  }
  return still;
}

/** How many pixels the list has scrolled by itself. */
function scrolledByItself(before: Snapshot, after: Snapshot): number {
  if (before.restsAt === 'start') return 0;
  if (before.restsAt === 'end') return after.height - before.height;
  const offset = within(before.range, before.offset);
  if (before.query !== after.query) return -offset;
  const shifts = [...before.rows].flatMap(([key, { y }]) => {
    const now = after.rows.get(key);
    return now ? now.y - y : [];
  });
  // It is the row that has moved least among the others. Another one may have been sorted to the start of the list.
  const [shift = 0] = shifts.sort((one, other) => Math.abs(one) - Math.abs(other));
  return within(after.range, offset + shift) - offset;
}

const within = (range: number, offset: number) => Math.max(0, Math.min(offset, range));
