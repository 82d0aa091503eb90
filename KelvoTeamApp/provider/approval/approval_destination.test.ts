import { GroupSelectData } from '~/core/src/models/approval/group_select_data';
import { UserService } from '~/core/src/services/ui/user_service';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { destinationQuery, useApprovalDestination } from './approval_destination';

test('a chosen destination is kept until the user signs out', async () => {
  const chosen = new GroupSelectData({ name: '要闻', authorityType: 2, destinationId: 12 });
  EventBusUtil.fire('groupChangeUpdate', chosen);
  await Promise.resolve();
  expect(destinationQuery(useApprovalDestination.getState())).toEqual({ destination_type: 2, destination_id: 12 });
  UserService.logout();
  expect(useApprovalDestination.getState().toJson()).toEqual({ name: '全部', authority_type: 1, destination_id: 0 });
});
