import type { Page } from '@playwright/test';
import { type Approval, turnOf } from '../local_platform/newsroom/approvals';
import { personCalled } from '../local_platform/newsroom/newsroom';
import type { Person } from '../local_platform/newsroom/people';
import type { Platform } from '../local_platform/server';
import { expect } from './test';

export const approver = ({ newsroom }: Platform): Person => personCalled(newsroom, 'approver');

/** The approvals that wait for the account `approver`, in the order of the list. */
export const waiting = (platform: Platform): Approval[] =>
  platform.newsroom.approvals
    .filter((one) => turnOf(one, approver(platform)))
    .sort((a, b) => Number(b.is_urgent) - Number(a.is_urgent) || b.created_at - a.created_at);

/** Returns the first matching approval. */
export function find(approvals: Approval[], matches: (approval: Approval) => boolean): Approval {
  const found = approvals.find(matches);
  if (!found) throw new Error('the newsroom has no such approval');
  return found;
}

/** The number of covers in an approval. A file has none. */
export const coversOf = ({ approval_type, publication }: Approval): number =>
  approval_type === 4 ? 0 : publication.content.text().style.split('"url"').length - 1;

/** The lists from which an approval can be opened, as in the page's address. */
const lists = { waiting: '0', copied: '1', processed: '2', launched: '3' };

/** Opens the page of an approval with the address that a list uses. */
export async function openApproval(page: Page, approval: Approval, from: keyof typeof lists): Promise<void> {
  const { workflow_id, created_at } = approval;
  const DatumModelStr = JSON.stringify({ workflow_id, created_at });
  const params = { approvalStatus: lists[from], DatumModelStr, nid: '1', noticeState: '1' };
  await page.goto(`/approval-detail?${new URLSearchParams(params)}`);
  await expect(page.getByText('审批编号')).toBeVisible();
}
