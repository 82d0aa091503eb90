import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import { id, page, value } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** The area of a publish list that gets more items. */
const area = {
  districtStr: value<string>(),
  areaId: value<number>(),
  partTitle: value<string>(),
  version: value<string>(),
  listRecord: value<EpmAreas[]>(),
};

/** The channels of release libraries, their lists and areas. */
export const channelRoutes = {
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
};
