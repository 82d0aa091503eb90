import { id, page, read, value } from '~/core/src/router/route_table';
import type { AddTarget } from '~/KelvoTeamApp/ui/pages/content_repo/subpage/enterprise_content/add_files';

const optionalNumber = read((text) => (text === undefined ? undefined : Number(text)));
const group = { parentId: id, pubId: id, channelId: id };
/** `relationType` and `location` decide which areas a publish list has. */
const list = { ...group, relationType: optionalNumber, location: optionalNumber };
const target = value<AddTarget>();

/** The channels of release libraries, their lists and areas. */
export const channelRoutes = {
  '/content-mEnterPrisePubSubPage': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/subpage/enterprise_content/enterprise_pub_sub_page'),
    { ...group, parentName: String },
  ),
  '/content-mEnterPrisePubSubContentPage': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/subpage/enterprise_content/enterprise_pub_sub_content_page'),
    { ...list, parentName: String },
  ),
  '/content-mEnterPrisePubSearch': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/subpage/enterprise_content/enterprise_pub_search_page'),
    group,
  ),
  '/content-mEnterPrisePubContentSearch': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/subpage/enterprise_content/enterprise_pub_content_search_page'),
    list,
  ),
  '/content-mEnterPrisePubSubAddPage': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/subpage/enterprise_content/enterprise_pub_sub_add_page'),
    { target },
  ),
  '/content-mEnterPrisePubSubAddSelectPage': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/subpage/enterprise_content/enterprise_pub_sub_add_select_page'),
    { target, parentId: id, pubId: id },
  ),
  '/content-mEnterPrisePubSubAddSearchPage': page(
    () => import('~/KelvoTeamApp/ui/pages/content_repo/subpage/enterprise_content/enterprise_pub_sub_add_search_page'),
    { target, pubId: id, currentCategoryId: id },
  ),
};
