import { GroupSelectData } from '~/core/src/models/approval/group_select_data';
import { S } from '~/core/src/texts/l10n';
import { userStore } from '~/core/src/util/stores';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';

/** No filter. */
export const everywhere = new GroupSelectData({ name: S.all, authorityType: 1, destinationId: 0 });

/** The publish destination by which the approval lists and their counts are filtered, in the whole app. */
export const useApprovalDestination = userStore(() => everywhere);

EventBusUtil.listen('groupChangeUpdate', (chosen) => useApprovalDestination.setState(chosen, true));

/** The filter as parameters of the approval requests. */
export const destinationQuery = ({ authorityType, destinationId }: GroupSelectData) => ({
  destination_type: authorityType,
  destination_id: destinationId,
});
