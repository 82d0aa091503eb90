import { useFeedNews } from '~/core/src/ui/lists/use_feed_news';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import { EventBusUtil as OfficialAccounts, useMpEvent } from '~/official_account_approval/eventbus/event_bus_util';
import { markRead } from './open_channel';
import { newsIn } from './use_channels';

/** Calls `hear` when a notice arrives in a channel, and when some may have been missed while the connection was closed. */
function useNews(msgType: string, hear: () => void): void {
  useEvent('subscribeNoticeRefresh', (message) => newsIn(message)?.msgType === msgType && hear());
  useEvent('noticesMissed', hear);
}

/** For the page of a channel: returns the list to draw, and marks the channel as read once its newest notice has been seen. */
export function useReadMark<List extends Parameters<typeof useFeedNews>[0]>(msgType: string, notices: List): List {
  const { list, hear } = useFeedNews(notices, () => void markRead(msgType));
  useNews(msgType, hear);
  return list;
}

/** The same for the channel 墨汀号审批, whose page is in another module. */
export function useOfficialAccountNotices(): void {
  useNews('mp_approval', () => OfficialAccounts.fire('noticesCame'));
  useMpEvent('noticesShown', () => void markRead('mp_approval'));
}
