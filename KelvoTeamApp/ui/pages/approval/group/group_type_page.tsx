import type { ApprovalPublishChannel } from '~/core/src/models/approval/approval_publish_channel';
import { ApprovalService } from '~/core/src/services/ui/approval_service';
import { useReply } from '~/core/src/ui/loading/use_reply';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';
import { DestinationPage } from './destination_page';

/** The library of a repository, and its channels: web sites and apps. */
export default function GroupTypePage({ repository_name, repository_id }: PageProps<'/group-type-channel'>) {
  const reply = useReply(ApprovalService.getApprovalPublishChannels, { repository_id });
  const library = (name: string | null) =>
    ({
      image: 'approval/group_pub.png',
      name,
      onPress: () => Application.push('/group-type-pub-select', { params: { pub_id: repository_id } }),
    }) as const;
  const channel = ({ id, alias, platformType }: ApprovalPublishChannel) => {
    if (platformType === 'pub') return library(alias);
    const isSite = platformType === 'default_pc';
    const params = { rid: repository_id, cid: `${id}` };
    return {
      image: isSite ? 'approval/group_pc.png' : 'approval/group_phone.png',
      name: alias,
      onPress: () => Application.push(isSite ? '/group-web-channel-select' : '/group-module-channel', { params }),
    } as const;
  };
  return (
    <DestinationPage
      title={repository_name}
      reply={reply}
      rows={reply?.data ? [library('稿库'), ...reply.data.map(channel)] : []}
    />
  );
}
