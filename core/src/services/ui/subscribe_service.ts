import { type Id, list } from '~/core/src/models/model';
import { DailyPortraitModel } from '~/core/src/models/subscribe/daily_portrait';
import { ApprovalHelper } from '~/core/src/models/subscribe/msg_approval_helper_model';
import { NoticeSubscribe } from '~/core/src/models/subscribe/notice_subscribe_list_model';
import { SafetyHelperModel } from '~/core/src/models/subscribe/safety_helper_model';
import { ConfigSubscribe, UserSubscribe } from '~/core/src/models/subscribe/subscribe_config_list_model';
import { EverydayDynamicModel } from '~/core/src/models/subscribe/subscription_everydynamic_model';
import { WorkHelperPage } from '~/core/src/models/subscribe/subscription_work_helper_model';
import { get, post } from '~/core/src/networking/base_api';

/** Subscriptions and notices. */
export const SubscribeService = {
  /** Registers this phone for push messages. */
  bindJPushId: post('notice/jpushregister').takes<{ registration_id: string }>(),

  /** The followed channels with their latest messages. Not cached here: the app stores a newer copy itself. */
  noticeSubscribeLatest: get('notice/subscribe/latest', list(NoticeSubscribe).required, { fresh: true }),
  /** Marks all notices of a type as read. */
  subscriptionRead: post('notice/subscribe/readed').takes<{ msg_type: string }>(),

  msgApprovalHelper: post('notice/msg', ApprovalHelper).takes<{ state: number; notice_types: string[] }>(),
  subscriptionWorkHelper: get('notice/work', WorkHelperPage),
  noticeSecurity: get('notice/security', SafetyHelperModel),
  everydayDynamic: get('notice/dailynews', EverydayDynamicModel).takes<{
    start: string;
    end: string;
    more?: boolean;
  }>(),
  getDailyPortrait: get('notice/portrait', list(DailyPortraitModel).or([])).takes<{ s?: number; tagtop: number }>(),

  /** Lets the platform convert an HTML document to a file. `content` is the document in Base64. */
  approvalExport: post('approval/export/pdf').takes<{ name: string; content: string }>(),

  /** All channels that can be followed. */
  subscribeConfigList: get('subscribe/config', list(ConfigSubscribe).or([])),
  subscribeConfigInfo: get('subscribe/configinfo', ConfigSubscribe).takes<{ id: Id }>(),
  /** Empty unless the user follows the channel. */
  userSubscribeList: get('subscribe/usersubscribe', list(UserSubscribe).or([]), { fresh: true }).takes<{ id: Id }>(),
  /** Follows a channel (type 1) or unfollows it (type 2). */
  userSubscribeStatus: get('subscribe/usersubscribestatus/{id}/{type}', undefined, { fresh: true }),
};
