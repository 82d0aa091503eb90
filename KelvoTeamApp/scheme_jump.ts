import { Global } from '~/core/src/configuration/global';
import { parseObject } from '~/core/src/models/json';
import { readQuery } from '~/core/src/util/query';
import { Application } from './routers/application';

const detail = /^backtolumapp:\/\/detail\/?(\?|$)/i;

/**
 * Opens the approval in a link from another app, unless its page is open already. Other links are ignored, and so are all links
 * without a signed-in user.
 */
export function schemeJump(link: string): void {
  const [address = ''] = link.split('#');
  const { jsonStr = '' } = readQuery(address);
  const id = parseObject(jsonStr)?.['workflow_id'];
  if (!Global.account.isLoggedIn || !detail.test(address) || !id || typeof id !== 'string') return;
  if (!Application.isAt('/approval-detail-share', { jsonStr }))
    void Application.push('/approval-detail-share', { params: { jsonStr } });
}
