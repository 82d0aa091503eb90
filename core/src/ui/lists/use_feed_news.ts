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
 * For the page of a channel, whose first row is the newest notice. Calls `onRead` once that row has been on the screen, and
 * again for each newer one. Returns the list to draw, and `hear`, to call when a notice has arrived: it reloads the list, at
 * once or, if another page covers this one, as soon as that is closed.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: each reply may contain the new notice.
  useEffect(() => lookAtAnswer(), [first]);

  const comeBack = useEffectEvent(() => {
    if (isInView && hasNews.current) renew();
    look();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the page comes into view.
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
