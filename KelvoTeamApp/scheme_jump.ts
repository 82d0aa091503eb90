import { Global } from '~/core/src/configuration/global';
import { parseJson } from '~/core/src/models/json';
import { isObject } from '~/core/src/models/model';
import { readQuery } from '~/core/src/util/query';
import { Application } from './routers/application';

const detail = /^backtolumapp:\/\/detail\/?(\?|$)/i;

function isApproval(text: string): boolean {
  try {
    const approval = parseJson(text);
    return isObject(approval) && typeof approval['workflow_id'] === 'string' && approval['workflow_id'] !== '';
  } catch {
    return false;
  }
}

/** The link that came last, and the approval's JSON text in it. */
export const lastLink = { link: '', jsonStr: 'null' };

/** Opens the approval that a link from outside carries. Any other link opens nothing, and none does while signed out. */
export function schemeJump(link: string): void {
  const [address = ''] = link.split('#');
  const { jsonStr = 'null' } = readQuery(address);
  Object.assign(lastLink, { link, jsonStr });
  if (Global.account.isLoggedIn && detail.test(address) && isApproval(jsonStr))
    void Application.push('/approval-detail-share', { params: { jsonStr } });
}
