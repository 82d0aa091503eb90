import { useEffect, useEffectEvent, useRef } from 'react';
import { useInView } from '~/core/src/ui/pages/in_view';

type Feed = {
  pages: unknown[];
  rows: unknown[];
  keyOf: (row: never) => string;
  renew: () => void;
  follow: (keys: string[]) => void;
};

/**
 * For the open list of a channel, whose first row is its newest notice: `onRead` hears when that one has been on the screen.
 * Gives the list to draw, and `hear`, which takes in what comes, at once or when no other page lies above any more.
 */
export function useFeedNews<List extends Feed>(list: List, onRead: () => void): { list: List; hear: () => void } {
  const { pages, rows, keyOf, renew } = list;
  const [first] = pages;
  const isInView = useInView();
  const isUnread = useRef(true);
  const hasNews = useRef(false);
  const onScreen = useRef<string[]>([]);

  function look(): void {
    const [newest] = rows;
    const isSeen = newest === undefined || onScreen.current.includes(keyOf(newest as never));
    if (!first || !isInView || !isUnread.current || !isSeen) return;
    isUnread.current = false;
    onRead();
  }
  const lookAtAnswer = useEffectEvent(() => {
    if (hasNews.current) isUnread.current = true;
    hasNews.current = false;
    look();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer may bring the news.
  useEffect(() => lookAtAnswer(), [first]);

  const comeBack = useEffectEvent(() => {
    if (isInView && hasNews.current) renew();
    look();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page may have come into view.
  useEffect(() => comeBack(), [isInView]);

  return {
    list: {
      ...list,
      follow(keys: string[]) {
        list.follow(keys);
        onScreen.current = keys;
        look();
      },
    },
    hear() {
      hasNews.current = true;
      if (isInView) renew();
    },
  };
}
