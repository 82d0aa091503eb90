import { post } from '~/core/src/networking/base_api';

/** Subscriptions and notices. */
export const SubscribeService = {
  /** Lets the platform reach this phone while the app is closed. */
  bindJPushId: post('notice/jpushregister'),
};
