import { useEffect, useEffectEvent, useRef } from 'react';
import { useInView } from '~/core/src/ui/in_view';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import { markRead } from './open_channel';
import { newsIn } from './use_channels';

type Feed = { pages: unknown[]; renew?: () => void };

/**
 * Counts a channel as read once the first page of its list has come: what did not load was not read. A list that can be
 * renewed also shows what comes while it is open.
 */
export function useReadMark(msgType: string, { pages: [first], renew }: Feed): void {
  const isInView = useInView();
  const isUnread = useRef(true);
  const hasNews = useRef(false);
  function takeIn(): void {
    if (!renew || !isInView || !hasNews.current) return;
    hasNews.current = false;
    isUnread.current = true;
    renew();
  }
  function hear(): void {
    hasNews.current = true;
    takeIn();
  }
  useEvent('subscribeNoticeRefresh', (message) => newsIn(message)?.msgType === msgType && hear());
  useEvent('noticesMissed', hear);
  const look = useEffectEvent(takeIn);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what came while another page lay above shows now.
  useEffect(() => look(), [isInView]);

  useEffect(() => {
    if (!first || !isUnread.current) return;
    isUnread.current = false;
    void markRead(msgType);
  }, [first, msgType]);
}
