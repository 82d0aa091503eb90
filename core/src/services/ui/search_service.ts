import { list } from '~/core/src/models/model';
import { ApprovalSearchListModel } from '~/core/src/models/search/approval_search_list_model';
import { GlobalSearchListModel } from '~/core/src/models/search/global_search_list_model';
import { MyContentSearchModel } from '~/core/src/models/search/my_content_search_list_model';
import { SubscribeSearchModel } from '~/core/src/models/search/subscribe_search_list_model';
import { get } from '~/core/src/networking/base_api';

/** Finds things by a word in their names. */
export const SearchService = {
  searchMyContent: get('search/media', list(MyContentSearchModel).or([])).takes<{ q: string; catalog?: string }>(),
  searchApproval: get('search/approval', ApprovalSearchListModel, { defaults: { t: 0 } }).takes<{
    q: string;
    t?: number;
  }>(),
  searchSubscribe: get('search/subscribe', list(SubscribeSearchModel).or([])).takes<{ q: string }>(),
  searchWhole: get('search/whole', GlobalSearchListModel).takes<{ q: string }>(),
};
