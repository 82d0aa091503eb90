import { id, page } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** The item to place in a publish list. */
const item = { series: String, target_id: String };

/** The documents of release libraries, and handing pieces on to channels. */
export const libraryRoutes = {
  '/content-submitListPage': page(empty),
  '/content-edmFileDetail': page(() => import('~/KelvoTeamApp/ui/pages/content_repo/subpage/detail/edm_file_detail'), {
    pubId: id,
  }),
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

  '/content-mEnterPriseDocSubPage': page(empty, { parentId: id, pubId: id, parentName: String }),
  '/content-mEnterPriseDocSearchPage': page(empty, { parentId: id, pubId: id }),
};
