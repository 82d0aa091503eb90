import { list } from '~/core/src/models/model';
import { ApprovalHelper } from '~/core/src/models/subscribe/msg_approval_helper_model';
import { NoticeSubscribe } from '~/core/src/models/subscribe/notice_subscribe_list_model';
import { get, post } from '~/core/src/networking/base_api';

/** Subscriptions and notices. */
export const SubscribeService = {
  /** Lets the platform reach this phone while the app is closed. */
  bindJPushId: post('notice/jpushregister'),

  /** The channels that the user follows, each with its latest message. The app keeps them itself, and newer. */
  noticeSubscribeLatest: get('notice/subscribe/latest', list(NoticeSubscribe).required, { fresh: true }),
  /** All notices of a type count as read. */
  subscriptionRead: post('notice/subscribe/readed'),
  msgApprovalHelper: post('notice/msg', ApprovalHelper),
};
