import { id, json, model, one, text } from '~/core/src/models/model';
import { personFields } from '~/core/src/models/user/person_fields';

/** Who set up a channel. */
export class CreatorInfo extends model('CreatorInfo', {
  ...personFields,
  employDate: text('employ_date'),
  customizeMenu: text('customize_menu'),
}) {}

/** A channel of a repository: a web site, or an app with groups of lists. */
export class ApprovalPublishChannel extends model('ApprovalPublishChannel', {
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
  /** "default_pc" is a web site. */
  platformType: text('platform_type'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  creatorInfo: one(CreatorInfo, 'creator_info').omitNull,
  owners: json(),
  ownerRoles: json('owner_roles'),
  approvalTemplateAlias: text('approval_template_alias'),
  hashid: text(),
}) {}
