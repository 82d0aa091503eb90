import type { ContentFile, Data } from '~/core/src/models/content/my_file_list_model';
import { page, read, value } from '~/core/src/router/route_table';
import type { PublishSettings } from '~/core/src/services/ui/doc_service';

/** What is to be submitted for publishing. */
const submission = {
  listData: value<Data[]>([]),
  submitSettings: value<PublishSettings>({}),
  isFromWriteScript: read((text) => text === 'true'),
};

/** Pages in which the user chooses something for the page that opened them. */
export const assetRoutes = {
  '/asset-selector-page': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/asset_selector/asset_selector_page'),
    { mediaType: String, selectedMediaCount: 1, isSendApproval: read((text) => Number(text) === 1) },
    value<Data[]>(),
  ),
  '/asset-search-selector-page': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/asset_selector/asset_search_selector_page'),
    { contentFile: value<ContentFile>() },
    value<Data[]>(),
  ),
  '/asset-releaseLibSelectorPage': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/asset_selector/asset_release_lib_selector'),
    submission,
  ),
  '/asset-AssetReleaseColumnSelectorPage': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/asset_selector/asset_release_column_selector'),
    { ...submission, pubId: String },
  ),
};
