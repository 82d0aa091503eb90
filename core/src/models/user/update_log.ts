import { bool, model, text } from '~/core/src/models/model';

/** The newest version of the app for a platform. */
export class UpdateLog extends model('UpdateLog', {
  platform: text(),
  version: text(),
  versionName: text('version_name'),
  description: text(),
  url: text(),
  update: bool(),
  forceUpdate: bool('force_update'),
  md5: text(),
}) {}
