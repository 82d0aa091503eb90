import { EpmGroup } from '~/core/src/models/content/enterprise/epm_groupslist_model';
import { int, list, model } from '~/core/src/models/model';

/** One page of a channel's groups. */
export class GroupModulesData extends model('GroupModulesData', { groups: list(EpmGroup).required, count: int() }) {}
