import type { Item } from '../request/models';
import { Application } from '../route/application';
import { ContentType } from './kinds';

type Subject = Pick<Item, 'workflowId' | 'mpUid' | 'hashId' | 'commitId' | 'approvalType'>;

/** Opens the page of an item. A comment has none. */
export function openItem(type: number | null, item: Subject, source = 1): Promise<unknown> | undefined {
  const [hashId, workflowId, mpUid] = [item.hashId ?? '', item.workflowId ?? '', item.mpUid ?? ''];
  const params = { hashId, workflowId, mpUid, source };
  if (type === ContentType.content) return Application.push('/content-approval-detail-page', { params });
  if (type === ContentType.activity) return Application.push('/activity-approval-detail-page', { params });
  if (type === ContentType.questionnaire) return Application.push('/questionnaire-detail-page', { params });
  if (type === ContentType.account)
    return Application.push('/official-account-detail-page', { params: { workflow_id: workflowId } });
  if (type !== ContentType.topic) return undefined;
  const commitId = item.commitId ?? undefined;
  const approvalType = String(item.approvalType ?? '');
  return Application.push('/topic-approval-detail-page', {
    params: { commitId, workflowId, mpUid, approvalType, source },
  });
}
