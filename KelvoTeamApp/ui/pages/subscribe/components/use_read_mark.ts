import { useFeedNews } from '~/core/src/ui/lists/use_feed_news';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import { EventBusUtil as OfficialAccounts, useMpEvent } from '~/official_account_approval/eventbus/event_bus_util';
import { markRead } from './open_channel';
import { newsIn } from './use_channels';

/** Hears of what comes into a channel, and of what may have come while the line was closed. */
function useNews(msgType: string, hear: () => void): void {
  useEvent('subscribeNoticeRefresh', (message) => newsIn(message)?.msgType === msgType && hear());
  useEvent('noticesMissed', hear);
}

/** Gives the list of a channel to draw: the channel counts as read once its newest notice has been on the screen. */
export function useReadMark<List extends Parameters<typeof useFeedNews>[0]>(msgType: string, notices: List): List {
  const { list, hear } = useFeedNews(notices, () => void markRead(msgType));
  useNews(msgType, hear);
  return list;
}

/** The same for the channel of official accounts, whose page belongs to a module of its own. */
export function useOfficialAccountNotices(): void {
  useNews('mp_approval', () => OfficialAccounts.fire('noticesCame'));
  useMpEvent('noticesShown', () => void markRead('mp_approval'));
}
