import { inAlphabet, model, text } from '~/core/src/models/model';

/** What a piece says of itself where it is published. Numbers, truth values and lists are texts too. */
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

/** The settings stored for a manuscript that is still to be published. */
export class DocPublishSettingsModel extends model(
  'DocPublishSettingsModel',
  inAlphabet({ ...publishSettingsFields, images: text(), openWm: text('open_wm'), pubTime: text('pub_time') }),
) {}
