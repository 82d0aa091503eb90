import { Platform } from 'react-native';
import { SubscribeService } from '~/core/src/services/ui/subscribe_service';
import { Application } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';

/** The pages of the channels, by the type of their notices. */
const pages = {
  approval: '/subscribe-approvalHelper',
  mp_approval: '/subscribe-mpApproval',
  work: '/subscribe-workHelper',
  portrait: '/subscribe-portrayal',
  security: '/subscribe-subscribeSafe',
} as const;
const hasPage = (msgType: string): msgType is keyof typeof pages => msgType in pages;

/** All notices of a type count as read from now on. */
export async function markRead(msgType: string): Promise<void> {
  const { ok } = await SubscribeService.subscriptionRead({ msg_type: msgType });
  if (ok) EventBusUtil.fire('subscribeHomeRefresh');
}

/** Opens the notices of a channel; some have no page. */
export async function openChannel(msgType: string, avatar: string): Promise<void> {
  if (Platform.OS === 'ios') EventBusUtil.fire('clearCornerMark');
  if (msgType === 'daily') await Application.push('/subscribe-everyDynamic');
  else if (hasPage(msgType)) await Application.push(pages[msgType], { params: { avatar } });
}
