import { model } from '~/core/src/models/model';
import { subscriptionFields } from '~/core/src/models/subscribe/subscribe_config_list_model';

/** A subscription that a search has found. `desc` is the JSON text of the notice that matches. */
export class SubscribeSearchModel extends model('SubscribeSearchModel', subscriptionFields) {}
