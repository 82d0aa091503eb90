import { model, text } from '~/core/src/models/model';

/** The publish settings of a piece. Numbers, booleans and lists are text, too. */
export const publishSettingsFields = {
  ad: text(),
  author: text(),
  commentAvailable: text('comment_available'),
  dutyEditor: text('duty_editor'),
  emoji: text(),
  extraAttrs: text('extra_attrs'),
  flowEditor: text('flow_editor'),
  guide: text(),
  headTitle: text('head_title'),
  keywords: text(),
  offlineTime: text('offline_time'),
  onlineTime: text('online_time'),
  relationNews: text('relation_news'),
  source: text(),
  sourceUrl: text('source_url'),
  statement: text(),
  style: text(),
  subTitle: text('sub_title'),
  summary: text(),
  tags: text(),
  title: text(),
};

/** The settings saved for a manuscript that is not published yet. */
export class DocPublishSettingsModel extends model('DocPublishSettingsModel', {
  ...publishSettingsFields,
  images: text(),
  openWm: text('open_wm'),
  pubTime: text('pub_time'),
}) {}
