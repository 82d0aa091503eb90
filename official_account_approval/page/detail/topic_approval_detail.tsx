import { MpService } from '../../request/mp_service';
import type { PageProps } from '../../route/application';
import { ContentType } from '../kinds';
import { ItemDetail } from './item_detail';
import { TopicCreatedContent, TopicUpdatedContent } from './topic_content';

/** A new topic, or a change to one. */
export default function TopicApprovalDetail({
  commitId,
  approvalType,
  ...item
}: PageProps<'/topic-approval-detail-page'>) {
  const topic = {
    ...item,
    type: ContentType.topic,
    askRecord: MpService.getTopicDetailedInfo,
    title: (_: unknown, record?: { topicAlias: string | null }) => record && `#${record.topicAlias ?? ''}#`,
  };
  const commit = { commit_id: commitId ?? '' };
  if (approvalType === '2')
    return (
      <ItemDetail {...topic} askContent={() => MpService.getTopicUpdated(commit)}>
        {(change) => <TopicUpdatedContent topic={change} />}
      </ItemDetail>
    );
  return (
    <ItemDetail {...topic} askContent={() => MpService.getTopicCreated(commit)}>
      {(created) => (approvalType === '1' ? <TopicCreatedContent topic={created} /> : null)}
    </ItemDetail>
  );
}
