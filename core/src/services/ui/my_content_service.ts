import { GetReleaseLibraryModel } from '~/core/src/models/content/get_release_lib_model';
import { list } from '~/core/src/models/model';
import { get } from '~/core/src/networking/base_api';

/** The user's own content and the libraries that they may use. */
export const MyContentService = {
  categories: get('publish/repo/{id}/category/{category_id}/categories', list(GetReleaseLibraryModel).or([])),
};
