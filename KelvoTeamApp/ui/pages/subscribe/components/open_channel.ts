import { Platform } from 'react-native';
import { SubscribeService } from '~/core/src/services/ui/subscribe_service';
import { Application } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';

/** The page of each channel, by the type of its notices. */
const pages = {
  approval: '/subscribe-approvalHelper',
  mp_approval: '/subscribe-mpApproval',
  work: '/subscribe-workHelper',
  portrait: '/subscribe-portrayal',
  security: '/subscribe-subscribeSafe',
} as const;
const hasPage = (msgType: string): msgType is keyof typeof pages => msgType in pages;

/** Marks all notices of a type as read. */
export async function markRead(msgType: string): Promise<void> {
  const { ok } = await SubscribeService.subscriptionRead({ msg_type: msgType });
  if (ok) EventBusUtil.fire('subscribeHomeRefresh');
}

/** Opens the page of a channel. Some channels have none. */
export async function openChannel(msgType: string, avatar: string): Promise<void> {
  if (Platform.OS === 'ios') EventBusUtil.fire('clearCornerMark');
  if (msgType === 'daily') await Application.push('/subscribe-everyDynamic');
  else if (hasPage(msgType)) await Application.push(pages[msgType], { params: { avatar } });
}
