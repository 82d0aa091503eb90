import { bool, int, list, model, one, text } from '~/core/src/models/model';

class DatumStyle extends model('DatumStyle', { url: text(), thumb: text(), description: text() }) {}

/** How a piece of news is laid out. */
class StyleClass extends model('StyleClass', {
  data: list(DatumStyle),
  model: int(),
  /** "无图", "单图", "竖图", "大图" or "三图". */
  alias: text(),
  bannerUrl: text('banner_url'),
  pcBannerUrl: text('pc_banner_url'),
}) {}

/** A piece of news, or an action of a colleague. */
export class DailyElement extends model('DailyElement', {
  type: text(),
  title: text('tile'),
  /** Where it comes from. */
  alias: text(),
  avatar: text(),
  time: int(),
  hashId: text('hash_id'),
  act: text(),
  style: one(StyleClass),
}) {}

/** The news of some hours of a day. */
export class Daily extends model('Daily', {
  /** The day of the month, the first hour and the last: "8_9_10". */
  timeKey: text('time_key'),
  dailys: list(DailyElement),
  /** The platform has more news from these hours. */
  pagination: bool(),
}) {}

export class EverydayDynamicModel extends model('EverydayDynamicModel', {
  daily: list(Daily, 'Daily'),
  count: int(),
  totalCount: int('total_count'),
}) {}
