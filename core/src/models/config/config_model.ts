import { int, model, text } from '~/core/src/models/model';

/** The platform's settings for the app. */
export class ConfigModel extends model('ConfigModel', {
  apiDomain: text('api_domain'),
  scanDomain: text('scan_domain'),
  apiVersion: text('api_version'),
  appId: int('app_id'),
  docPreviewDomain: text('doc_preview_domain'),
  mediaUploadUrl: text('media_upload_url'),
  scanVersion: text('scan_version'),
  site: int(),
}) {}
