import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { ContentFile, Data } from '~/core/src/models/content/my_file_list_model';
import type { JsonObject } from '~/core/src/models/model';
import { id, page, read, value } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** What is to be submitted for publishing. */
const submission = {
  listData: value<Data[]>([]),
  submitSettings: value<JsonObject>({}),
  isFromWriteScript: read((text) => text === 'true'),
};

/** The item to place in a publish list. */
const item = { series: String, target_id: String };

/** The area of a publish list that gets more items. */
const area = {
  districtStr: value<string>(),
  areaId: value<number>(),
  partTitle: value<string>(),
  version: value<string>(),
  listRecord: value<EpmAreas[]>(),
};

export const contentRepoRoutes = {
  '/content-repo': page(empty),
  '/content-collectPage': page(empty),
  '/content-recyclePage': page(empty),
  '/content-move-folderList': page(empty, { itemType: String }),
  '/content-detail': page(empty),
  '/folder-detail': page(empty),
  '/content-contentPreviewPage': page(empty, { data: value<Data>() }),
  '/content-contentGalleryPage': page(empty),
  '/content-submitListPage': page(empty),
  '/content-edmFileGalleryPage': page(empty, { pubId: id }),
  '/content-mEpmAreasGalleryPage': page(empty, { pubId: id }),
  '/content-edmFileDetail': page(empty, { pubId: id }),
  '/content-edmReleaseLibListPage': page(empty, { type: String }),

  '/content-SubmitPubChannel': page(empty, { ...item, hasBanner: Number }),
  '/content-SubmitPubChannelSub': page(empty, { ...item, hasBanner: Number }),
  '/content-mSubmitPubAreaPage': page(empty, {
    ...item,
    hasBanner: Number,
    parentId: id,
    pubId: id,
    channelId: id,
    parentName: String,
  }),
  '/content-mSubmitPubCascadeSub': page(empty, { ...item, pubId: id, currentContentId: id, subChannelId: id }),

  '/content-mMyLatestSubPage': page(empty, { parentId: id, parentName: String }),
  '/content-mEnterPriseDocSubPage': page(empty, { parentId: id, pubId: id, parentName: String }),
  '/content-mEnterPriseDocSearchPage': page(empty, { parentId: id, pubId: id }),
  '/content-mEnterPrisePubSubPage': page(empty, { parentId: id, pubId: id, channelId: id, parentName: String }),
  '/content-mEnterPrisePubSubContentPage': page(empty, {
    parentId: id,
    pubId: id,
    channelId: id,
    parentName: String,
    relationType: Number,
    location: Number,
  }),
  '/content-mEnterPrisePubSearch': page(empty, { parentId: id, pubId: id, channelId: id }),
  '/content-mEnterPrisePubContentSearch': page(empty, {
    parentId: id,
    pubId: id,
    channelId: id,
    relationType: Number,
    location: Number,
  }),
  '/content-mEnterPrisePubSubAddPage': page(empty, area),
  '/content-mEnterPrisePubSubAddSelectPage': page(empty, { ...area, parentId: id, pubId: id, parentName: String }),
  '/content-mEnterPrisePubSubAddSearchPage': page(empty, { ...area, pubId: id, currentCategoryId: id }),

  '/asset-selector-page': page(
    empty,
    { mediaType: String, selectedMediaCount: 1, isSendApproval: read((text) => Number(text) === 1) },
    value<Data[]>(),
  ),
  '/asset-search-selector-page': page(empty, { contentFile: value<ContentFile>() }, value<Data[]>()),
  '/asset-releaseLibSelectorPage': page(empty, submission),
  '/asset-AssetReleaseColumnSelectorPage': page(empty, { ...submission, pubId: String }),
  '/content-search-dir-page': page(empty),
};
