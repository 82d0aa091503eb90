import type { Params, Reply } from '~/core/src/networking/base_api';
import { readPages, type Shown } from './read_pages';

type Row = { id: number };
type Page = { count: number; data: Row[] };

/** Gives numbers below a limit, the same ones for the same seed. */
function dice(seed: number) {
  let state = seed;
  return (limit: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) % limit;
  };
}

const refusal = { ok: false, code: -1, message: '', data: null } as const;

/** A list and its platform, which answers in any order and loses some of a hundred answers. */
function start(seed: number) {
  const below = dice(seed);
  let ids = 0;
  const arrive = () => ({ id: ids++ });
  const rows = Array.from({ length: below(90) }, arrive);
  const anyRow = () => below(rows.length);
  const underWay: (() => void)[] = [];
  const game = {
    below,
    rows,
    lost: 0,
    asked: 0,
    shown: { rows: [], pages: [], state: 'opening' } as Shown<Page, Row>,
    colleagues: [
      () => void rows.splice(anyRow(), 1),
      () => void rows.unshift(arrive()),
      () => void rows.unshift(...rows.splice(anyRow(), 1)),
    ],
    answer: () => underWay.splice(below(underWay.length), 1)[0]?.(),
    async answerAll() {
      for (await settle(); underWay.length > 0; await settle()) game.answer();
    },
    async readToTheEnd() {
      do {
        void list.want('more');
        await game.answerAll();
      } while (game.shown.state !== 'end');
    },
  };
  const load = ({ limit, offset }: Params = {}) =>
    new Promise<Reply<Page>>((done) => {
      game.asked++;
      underWay.push(() => {
        const data = rows.slice(Number(offset), Number(offset) + Number(limit));
        done(below(100) < game.lost ? refusal : { ok: true, code: 0, message: '', data: { count: rows.length, data } });
      });
    });
  const list = readPages<Page, Row>(
    { load, query: {}, rows: ({ data }) => data, keyOf: ({ id }) => `${id}`, count: ({ count }) => count },
    (shown) => {
      game.shown = shown;
    },
    () => {},
  );
  void list.want('begin');
  return { game, list };
}

const settle = () => new Promise((done) => setImmediate(done));
const idsOf = (rows: Row[]) => rows.map(({ id }) => id);
const seeds = Array.from({ length: 300 }, (_, seed) => seed);

test.each(seeds)('after an event a list is exact, whatever has happened (seed %i)', async (seed) => {
  const { game, list } = start(seed);
  const { below, rows } = game;
  function decide() {
    const row = game.shown.rows[below(game.shown.rows.length)];
    if (!row || !rows.includes(row)) return;
    rows.splice(rows.indexOf(row), 1);
    list.change((one) => (one === row ? undefined : one));
    void list.want('renew');
  }
  const readOn = () => void list.want('more');
  const pull = () => void (below(4) === 0 && list.want('begin'));
  const steps = [...game.colleagues, decide, decide, readOn, readOn, pull, game.answer, game.answer, game.answer];
  game.lost = 20;
  for (let turn = 0; turn < 80; turn++) {
    steps[below(steps.length)]?.();
    if (below(2) === 0) await settle();
  }
  game.lost = 100;
  void list.want('renew');
  await game.answerAll();
  game.lost = 0;
  await game.readToTheEnd();
  expect(idsOf(game.shown.rows)).toEqual(idsOf(rows));
});

test.each(seeds)(
  'whatever colleagues do while one reads to the end, the list is exact then (seed %i)',
  async (seed) => {
    const { game, list } = start(seed);
    let now = performance.now();
    jest.spyOn(performance, 'now').mockImplementation(() => now);
    await game.answerAll();
    for (let turn = game.below(8); turn > 0 && game.shown.state !== 'end'; turn--) {
      for (const colleague of game.colleagues) if (game.below(2) === 0) colleague();
      now += 10_000;
      void list.want('more');
      await game.answerAll();
    }
    await game.readToTheEnd();
    expect(idsOf(game.shown.rows)).toEqual(idsOf(game.rows));
  },
);

test('a list that was read to its end rests, however often one scrolls there', async () => {
  const { game, list } = start(1);
  await game.answerAll();
  await game.readToTheEnd();
  const { asked, shown } = game;
  const now = performance.now();
  jest.spyOn(performance, 'now').mockReturnValue(now + 60_000);
  void list.want('more');
  await game.answerAll();
  expect(game.asked).toBe(asked);
  expect(shown.state).toBe('end');
  // Nor is anything drawn anew: a list that makes its rows while it is drawn would then ask without end.
  expect(game.shown).toBe(shown);
});
