import type { Params, Reply } from '~/core/src/networking/base_api';
import { noteReply } from '~/core/src/networking/next_reply';
import { readPages, type Shown } from './read_pages';

type Row = { id: number };
type Page = { data: Row[]; count: number | null };

/** Returns random numbers below a limit; the same seed gives the same ones. */
function random(seed: number) {
  let state = seed;
  return (limit: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) % limit;
  };
}

const refusal = { ok: false, code: -1, message: '', data: null } as const;

/** A list and its platform, which replies in any order, and loses `lost` percent of the replies. */
function start(seed: number) {
  const below = random(seed);
  let ids = 0;
  const arrive = () => ({ id: ids++ });
  const rows = Array.from({ length: below(90) }, arrive);
  const anyRow = () => below(rows.length);
  const underWay: (() => void)[] = [];
  const game = {
    below,
    rows,
    lost: 0,
    /** The index of the first visible row. */
    at: 0,
    asked: 0,
    /** The platform's reply to a request for these rows. */
    page: (from: number, to: number): Page => ({ data: rows.slice(from, to), count: null }),
    shown: { rows: [], pages: [], state: 'opening' } as Shown<Page, Row>,
    colleagues: [
      () => void rows.splice(anyRow(), 1),
      () => void rows.unshift(arrive()),
      () => void rows.unshift(...rows.splice(anyRow(), 1)),
    ],
    look: () => list.follow(game.shown.rows.slice(game.at, game.at + 5).map(({ id }) => `${id}`)),
    answer: () => underWay.splice(below(underWay.length), 1)[0]?.(),
    async answerAll() {
      for (await settle(); underWay.length > 0; await settle()) game.answer();
    },
    async readToTheEnd() {
      do {
        list.more();
        await game.answerAll();
      } while (game.shown.state !== 'end');
    },
  };
  const load = ({ limit, offset }: Params) =>
    new Promise<Reply<Page>>((done) => {
      game.asked++;
      const data = game.page(Number(offset), Number(offset) + Number(limit));
      underWay.push(() => done(below(100) < game.lost ? refusal : { ok: true, code: 0, message: '', data }));
    });
  const list = readPages<Page, Row, Params>(
    { load, query: {}, rows: ({ data }) => data, count: ({ count }) => count, keyOf: ({ id }) => `${id}` },
    (shown) => {
      // The first visible row that still exists keeps its position on the screen.
      const places = game.shown.rows.slice(game.at).map(({ id }) => shown.rows.findIndex((row) => row.id === id));
      game.at = places.find((place) => place >= 0) ?? game.at;
      game.shown = shown;
      game.look();
    },
  );
  void list.retry();
  return { game, list };
}

const settle = () => new Promise((done) => setImmediate(done));
const idsOf = (rows: Row[]) => rows.map(({ id }) => id);
const seeds = Array.from({ length: 300 }, (_, seed) => seed);

test.each(seeds)(
  'after an event a list has exactly the rows of the platform, whatever happened before (seed %i)',
  async (seed) => {
    const { game, list } = start(seed);
    const { below, rows } = game;
    game.at = Number.POSITIVE_INFINITY;
    function decide() {
      const row = game.shown.rows[below(game.shown.rows.length)];
      if (!row || !rows.includes(row)) return;
      rows.splice(rows.indexOf(row), 1);
      list.change((one) => (one === row ? undefined : one));
      void list.renew();
    }
    const readOn = () => list.more();
    const steps = [...game.colleagues, decide, decide, readOn, readOn, game.answer, game.answer, game.answer];
    game.lost = 20;
    for (let turn = 0; turn < 80; turn++) {
      steps[below(steps.length)]?.();
      if (below(2) === 0) await settle();
    }
    game.lost = 0;
    void list.renew();
    await game.answerAll();
    await game.readToTheEnd();
    expect(idsOf(game.shown.rows)).toEqual(idsOf(rows));
  },
);

test.each(seeds)(
  'a user who scrolls through a list sees every remaining row, even while others remove rows (seed %i)',
  async (seed) => {
    const { game, list } = start(seed);
    let now = performance.now();
    jest.spyOn(performance, 'now').mockImplementation(() => now);
    const [removal, arrival] = game.colleagues;
    // Some platforms send a count. A new row is then not noticed if another one was removed.
    const isCounted = seed % 2 === 0;
    if (isCounted) game.page = (from, to) => ({ data: game.rows.slice(from, to), count: game.rows.length });
    async function scrollTo(at: number, meanwhile?: () => void) {
      now += 1000;
      game.at = at;
      game.look();
      if (at + 15 > game.shown.rows.length) list.more();
      await settle();
      now += 400;
      meanwhile?.();
      await game.answerAll();
    }
    await game.answerAll();
    const there = idsOf(game.rows);
    for (let turn = 0; turn < 40; turn++) {
      const change = !isCounted && game.below(3) === 0 ? arrival : removal;
      const isChanging = game.below(3) === 0 && game.rows.length > 1;
      await scrollTo(Math.max(0, game.at + game.below(13) - 4), isChanging ? change : undefined);
    }
    const seen = new Set<number>();
    for (let at = 0; at < game.shown.rows.length; at = game.shown.rows.findLastIndex(({ id }) => seen.has(id)) + 1) {
      await scrollTo(at);
      for (const { id } of game.shown.rows.slice(game.at, game.at + 5)) seen.add(id);
    }
    expect(idsOf(game.rows).filter((id) => there.includes(id) && !seen.has(id))).toEqual([]);
  },
);

test.each([
  [7, 8],
  [30, 10],
])('after %i rows were removed above, a list sends less than %i requests', async (removed, limit) => {
  const { game, list } = start(1);
  game.rows.push(...Array.from({ length: 600 }, (_, at) => ({ id: 1000 + at })));
  await game.answerAll();
  await game.readToTheEnd();
  game.at = 300;
  const { asked } = game;
  const reader = game.shown.rows[300];
  game.rows.splice(100, removed);
  void list.renew();
  await game.answerAll();
  expect(game.asked - asked).toBeLessThan(limit);
  expect(game.shown.rows).toContain(reader);
});

const odd: Record<string, (rows: Row[], from: number, to: number) => Page> = {
  'the same rows again and again': (rows) => ({ data: rows.slice(0, 10), count: null }),
  'all rows at once': (rows) => ({ data: rows, count: rows.length }),
  'another count each time': (rows, from, to) => ({ data: rows.slice(from, to), count: Math.random() }),
  'another order each time': (rows, from, to) => ({ data: rows.reverse().slice(from, to), count: null }),
};
test.each(Object.keys(odd))('a list stops loading even if the platform returns %s', async (kind) => {
  const { game, list } = start(1);
  game.page = (from, to) => odd[kind]?.(game.rows, from, to) ?? { data: [], count: 0 };
  let now = performance.now();
  jest.spyOn(performance, 'now').mockImplementation(() => (now += 1000));
  await game.answerAll();
  await game.readToTheEnd();
  const { asked, shown } = game;
  expect(asked).toBeLessThan(60);
  list.more();
  game.look();
  await game.answerAll();
  expect(game.asked).toBe(asked);
  // Nothing is rendered again either: a list that creates its rows while it renders would send requests forever.
  expect(game.shown).toBe(shown);
});

test('after a failure a list only loads again when the user retries', async () => {
  const { game, list } = start(1);
  await game.answerAll();
  game.lost = 100;
  list.more();
  await game.answerAll();
  const { asked } = game;
  list.more();
  game.look();
  await game.answerAll();
  expect([game.shown.state, game.asked]).toEqual(['failed', asked]);
  game.lost = 0;
  void list.retry();
  await game.answerAll();
  expect(game.shown.state).not.toBe('failed');
});

test('if a reload fails, the old rows are replaced as soon as the platform replies to anything', async () => {
  const { game, list } = start(1);
  await game.answerAll();
  game.rows.shift();
  game.lost = 100;
  void list.renew();
  await game.answerAll();
  const upToDate = () => idsOf(game.rows).slice(0, game.shown.rows.length);
  expect(idsOf(game.shown.rows)).not.toEqual(upToDate());
  game.lost = 0;
  noteReply();
  await game.answerAll();
  expect(idsOf(game.shown.rows)).toEqual(upToDate());
});
