import { id, model, text } from '~/core/src/models/model';

export const channelFields = {
  id: id(),
  uid: text(),
  repositoryId: id('repository_id'),
  name: text(),
  alias: text(),
  brief: text(),
  logoType: text('logo_type'),
  logoUrl: text('logo_url'),
  siteUrl: text('site_url'),
  siteUrlWap: text('site_url_wap'),
  approvalTemplateId: id('approval_template_id'),
  creator: id(),
  platform: text(),
  /** "default_pc" for a web site; "default_wap" for the channel whose lists can be filled in this app. */
  platformType: text('platform_type'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  approvalTemplateAlias: text('approval_template_alias'),
};

/** A channel of a repository: a web site, or an app with groups of lists. */
export class EpmChannel extends model('EpmChannel', channelFields) {}
