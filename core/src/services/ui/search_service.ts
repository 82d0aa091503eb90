import { list } from '~/core/src/models/model';
import { MyContentSearchModel } from '~/core/src/models/search/my_content_search_list_model';
import { get } from '~/core/src/networking/base_api';

/** Finds things by a word in their names. */
export const SearchService = {
  searchMyContent: get('search/media', list(MyContentSearchModel).or([])),
};
