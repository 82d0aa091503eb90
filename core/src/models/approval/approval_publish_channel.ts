import { channelFields } from '~/core/src/models/content/enterprise/epm_channellist_model';
import { json, model, one, text } from '~/core/src/models/model';
import { employeeFields } from '~/core/src/models/user/person_fields';

/** Who set up a channel. */
export class CreatorInfo extends model('CreatorInfo', {
  ...employeeFields,
  customizeMenu: text('customize_menu'),
}) {}

const { approvalTemplateAlias, ...facts } = channelFields;

/** A channel with its creator and owners. */
export class ApprovalPublishChannel extends model('ApprovalPublishChannel', {
  ...facts,
  creatorInfo: one(CreatorInfo, 'creator_info').omitNull,
  owners: json(),
  ownerRoles: json('owner_roles'),
  approvalTemplateAlias,
  hashid: text(),
}) {}
