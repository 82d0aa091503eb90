import { id, int, json, list, model, one, text } from '~/core/src/models/model';

/** One item placed in an area of a publish list. */
export class EpmAreas extends model('EpmAreas', {
  alias: text(),
  linkTitle: text('link_title'),
  source: text(),
  sourceUrl: text('source_url'),
  targetType: int('target_type'),
  targetId: id('target_id'),
  series: text(),
  style: text(),
  pubUserId: id('pub_user_id'),
  pubUserAlias: text('pub_user_alias'),
  status: int(),
  pubTime: text('pub_time'),
  updateTime: text('update_time'),
  relationId: id('relation_id'),
  onlineTime: int('online_time'),
  offlineTime: int('offline_time'),
  position: int(),
  order: json(),
  staticUrl: text('static_url'),
  commitUserId: id('commit_user_id'),
  commitUserName: text('commit_user_name'),
  hide: int(),
  fixPosition: int('fix_position'),
  relationType: int('relation_type'),
  parentId: id('parent_id'),
}) {
  /** Readers don't see a hidden item, but it keeps its position. */
  get isHidden(): boolean {
    return this.hide === 7;
  }
}

/** An area: the carousel, the top, the flash news or the body of a publish list. */
class EpmArea extends model('EpmArea', { count: int(), datas: list(EpmAreas).omitNull }) {}

/** The areas of one publish list. `version` must be sent back with each change. */
export class EpmAreaListModel extends model('EpmAreaListModel', {
  version: text(),
  banners: one(EpmArea).omitNull,
  tops: one(EpmArea).omitNull,
  newsletters: one(EpmArea).omitNull,
  contents: one(EpmArea).omitNull,
  externs: one(EpmArea).omitNull,
}) {}
