import { list, model, one } from '~/core/src/models/model';
import { ApprovalSearchListModel } from './approval_search_list_model';
import { MyContentSearchModel } from './my_content_search_list_model';
import { SubscribeSearchModel } from './subscribe_search_list_model';

/** What a search in everything has found. */
export class GlobalSearchListModel extends model('GlobalSearchListModel', {
  medias: list(MyContentSearchModel).omitNull,
  approvals: one(ApprovalSearchListModel).omitNull,
  subscribe: list(SubscribeSearchModel).omitNull,
}) {}
