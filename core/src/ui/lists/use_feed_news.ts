import { useEffect, useEffectEvent, useRef } from 'react';
import { useInView } from '~/core/src/ui/pages/in_view';

type Feed = { pages: unknown[]; renew?: () => void };

/**
 * For the open list of a channel: `onShown` hears when its notices have come, for what did not load was not read. Gives what
 * takes in further ones, at once or when no other page lies above any more; a list without `renew` stays as it is.
 */
export function useFeedNews({ pages: [first], renew }: Feed, onShown: () => void): () => void {
  const isInView = useInView();
  const isUnread = useRef(true);
  const hasNews = useRef(false);
  function takeIn(): void {
    if (!renew || !isInView || !hasNews.current) return;
    hasNews.current = false;
    isUnread.current = true;
    renew();
  }
  const look = useEffectEvent(takeIn);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page may have come into view.
  useEffect(() => look(), [isInView]);

  const show = useEffectEvent(onShown);
  useEffect(() => {
    if (!first || !isUnread.current) return;
    isUnread.current = false;
    show();
  }, [first]);

  return () => {
    hasNews.current = true;
    takeIn();
  };
}
