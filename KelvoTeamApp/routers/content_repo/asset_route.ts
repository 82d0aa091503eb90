import type { ContentFile, Data } from '~/core/src/models/content/my_file_list_model';
import type { JsonObject } from '~/core/src/models/model';
import { page, read, value } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** What is to be submitted for publishing. */
const submission = {
  listData: value<Data[]>([]),
  submitSettings: value<JsonObject>({}),
  isFromWriteScript: read((text) => text === 'true'),
};

/** Pages that others open to have something chosen. */
export const assetRoutes = {
  '/asset-selector-page': page(
    empty,
    { mediaType: String, selectedMediaCount: 1, isSendApproval: read((text) => Number(text) === 1) },
    value<Data[]>(),
  ),
  '/asset-search-selector-page': page(empty, { contentFile: value<ContentFile>() }, value<Data[]>()),
  '/asset-releaseLibSelectorPage': page(empty, submission),
  '/asset-AssetReleaseColumnSelectorPage': page(empty, { ...submission, pubId: String }),
};
