import type { ApprovalPublishGroup } from '~/core/src/models/approval/approval_publish_group';
import { useClose } from '~/core/src/router/router';
import { ApprovalService } from '~/core/src/services/ui/approval_service';
import { useReply } from '~/core/src/ui/loading/use_reply';
import { everywhere } from '~/KelvoTeamApp/provider/approval/approval_destination';
import { Application } from '~/KelvoTeamApp/routers/application';
import { libraryImage } from '~/KelvoTeamApp/ui/components/lists/destination_row';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { DestinationPage } from './destination_page';

/** 切换审批: shows all approvals, or leads to the publish destinations of a repository. */
export default function GroupMainPage() {
  const reply = useReply(ApprovalService.getApprovalPublishGroups, {});
  const close = useClose();
  const chooseAll = () => {
    EventBusUtil.fire('groupChangeUpdate', everywhere);
    close();
  };
  const open = ({ id, alias }: ApprovalPublishGroup) =>
    Application.push('/group-type-channel', { params: { repository_name: alias ?? '', repository_id: `${id}` } });

  const all = { image: libraryImage, name: everywhere.name, isChoice: true, onPress: chooseAll };
  const repositories = reply?.data?.map((one) =>
    one.id === 0 || one.alias === everywhere.name
      ? all
      : { image: libraryImage, name: one.alias, onPress: () => open(one) },
  );
  return <DestinationPage title="切换审批" reply={reply} rows={repositories ? [all, ...repositories] : []} />;
}
