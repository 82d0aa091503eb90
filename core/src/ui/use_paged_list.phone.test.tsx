import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps, ReactNode } from 'react';
import type { Params, Reply } from '~/core/src/networking/base_api';
import { usePagedList } from './use_paged_list';

type Answer = (reply?: 'fails') => Promise<void>;
/** A word as query asks for its letters, less those that are gone from the platform. */
let gone: string;
let asked: { offset: unknown; answer: Answer }[];

const load = (params: Params = {}) =>
  new Promise<Reply<string[]>>((done) => {
    const { word, offset, limit } = params;
    const answer: Answer = (failure) => {
      const letters = [...String(word)].filter((letter) => !gone.includes(letter));
      const data = letters.slice(Number(offset), Number(offset) + Number(limit));
      done(failure ? { ok: false, code: -1, message: '', data: null } : { ok: true, code: 0, message: '', data });
      return act(async () => {});
    };
    asked.push({ offset: params['offset'], answer });
  });

const page = { isFocused: () => true, addListener: () => () => {} } as never as ComponentProps<
  typeof NavigationContext.Provider
>['value'];
const wrapper = ({ children }: { children: ReactNode }) => (
  <NavigationContext.Provider value={page}>{children}</NavigationContext.Provider>
);

function open(word: string) {
  const { result, rerender, unmount } = renderHook(
    ({ word }: { word: string }) =>
      usePagedList({
        load,
        query: { word },
        rows: (letters) => letters,
        keyOf: (letter) => letter,
        pageSize: 3,
      }),
    { wrapper, initialProps: { word } },
  );
  return {
    /** The letters that show, and how the list stands. */
    shown: () => `${result.current.rows.join('')} ${result.current.state}`,
    list: () => result.current,
    search: (word: string) => rerender({ word }),
    unmount,
  };
}

/** Lets the pause before a request pass. */
const pause = () => act(async () => jest.advanceTimersByTime(1000));
const answer: Answer = (reply) => asked.at(-1)?.answer(reply) ?? Promise.reject(new Error('nothing was asked'));

beforeEach(() => {
  asked = [];
  gone = '';
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

async function more(list: ReturnType<typeof open>['list'], reply?: 'fails') {
  act(() => list().loadMore());
  await pause();
  await answer(reply);
}

test('pages follow one another; one that failed is asked for again', async () => {
  const { shown, list } = open('abcdefg');
  expect(shown()).toBe(' opening');
  await answer();
  expect(shown()).toBe('abc ready');
  act(() => list().loadMore());
  act(() => list().loadMore());
  await pause();
  expect(shown()).toBe('abc loading');
  await answer('fails');
  expect(shown()).toBe('abc failed');
  await more(list);
  await more(list);
  expect(shown()).toBe('abcdefg ready');
  await more(list);
  expect(shown()).toBe('abcdefg end');
  expect(asked.map(({ offset }) => offset)).toEqual([0, 3, 3, 6, 9]);
});

test('an answer to an earlier query does not count, and a failure leaves none of its rows', async () => {
  const { shown, search } = open('abc');
  await answer();
  search('xyz');
  expect(shown()).toBe('abc opening');
  search('mno');
  await asked[1]?.answer();
  expect(shown()).toBe('abc opening');
  await answer('fails');
  expect(shown()).toBe(' failed');
});

test('a refresh overtakes the page under way, and whoever waits for an overtaken one hears of the last', async () => {
  const { shown, list } = open('abcdef');
  await answer();
  act(() => list().loadMore());
  await pause();
  let outcome: Promise<boolean> | undefined;
  act(() => {
    outcome = list().refresh();
  });
  await pause();
  await asked[1]?.answer();
  expect(shown()).toBe('abc loading');
  act(() => void list().refresh());
  await asked[2]?.answer();
  await pause();
  await answer('fails');
  expect(shown()).toBe('abc failed');
  expect(await outcome).toBe(false);
});

test('rows that move up while others are taken out are not lost', async () => {
  const { shown, list } = open('abcdefgh');
  await answer();
  act(() => list().loadMore());
  await pause();
  gone = 'b';
  act(() => list().setRows((rows) => rows.filter((letter) => letter !== 'b')));
  expect(shown()).toBe('ac loading');
  await answer();
  expect(shown()).toBe('acefg ready');
  await more(list);
  await more(list);
  expect(new Set(list().rows)).toEqual(new Set('acdefgh'));
});

test('what is renewed keeps the rows behind it, unless there are none left', async () => {
  const { shown, list } = open('abcdef');
  await answer();
  await more(list);
  act(() => list().renew());
  await pause();
  gone = 'a';
  await answer();
  expect(shown()).toBe('bcdef ready');
  gone = 'cdef';
  act(() => list().renew());
  await pause();
  await answer();
  expect(shown()).toBe('ab ready');
});

test('who has left asks for nothing more', async () => {
  const { list, unmount } = open('abcdef');
  await answer();
  act(() => list().loadMore());
  unmount();
  await pause();
  expect(asked).toHaveLength(1);
});
