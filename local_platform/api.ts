import { type Call, type Endpoint, Refusal } from './endpoint';
import type { Person } from './newsroom/people';
import { account } from './routes/account';
import { approvalActions } from './routes/approval_actions';
import { approvalDetail } from './routes/approval_detail';
import { approvalLists } from './routes/approval_lists';
import { calendar } from './routes/calendar';
import { channels } from './routes/channels';
import { comments } from './routes/comments';
import { contacts } from './routes/contacts';
import { doc } from './routes/doc';
import { libraries } from './routes/libraries';
import { live } from './routes/live';
import { myContent } from './routes/my_content';
import { officialAccounts } from './routes/official_accounts';
import { previews } from './routes/previews';
import { publishSettings } from './routes/publish_settings';
import { scanLogin } from './routes/scan_login';
import { search } from './routes/search';
import { subscriptions } from './routes/subscriptions';
import { workbench } from './routes/workbench';
import type { Plan, Sent } from './traffic';

/** All endpoints, by the first part of their addresses. */
const tables = {
  '/vindrel/v1/': {
    ...account,
    ...approvalActions,
    ...approvalDetail,
    ...approvalLists,
    ...calendar,
    ...channels,
    ...comments,
    ...contacts,
    ...doc,
    ...libraries,
    ...live,
    ...myContent,
    ...officialAccounts,
    ...publishSettings,
    ...search,
    ...subscriptions,
    ...workbench,
  },
  '/pellow/v1/': scanLogin,
  '/apis/v1/': previews,
} satisfies Record<string, Record<string, Endpoint>>;

export type Tables = typeof tables;

/** Parsed from "POST some/{id}/path?key". Only a POST names its query parameters: all others must be in its body. */
const routes = Object.entries(tables).flatMap(([root, table]) =>
  Object.entries<Endpoint>(table).map(([name, endpoint]) => {
    const [method = '', path = '', query = ''] = name.split(/[ ?]/);
    const pattern = new RegExp(`^${path.replace(/\{(\w+)\}/g, '(?<$1>[^/]+)')}$`);
    return { root, method, pattern, endpoint, query: query.split('&') };
  }),
);

export const apiRoot = (path: string): string => Object.keys(tables).find((root) => path.startsWith(root)) ?? '';

/** Returns the data of the reply. Throws a `Refusal` if the request is wrong or not allowed. */
function dataFor(root: string, sent: Sent, call: Call): unknown {
  const matching = routes.filter((route) => route.root === root && route.pattern.test(sent.path));
  if (matching.length === 0) throw new Refusal(404, 'no such path', 404);
  const route = matching.find((one) => one.method === sent.method);
  if (!route) throw new Refusal(405, 'wrong method', 405);
  const { endpoint, pattern, query } = route;
  const person = call.newsroom.sessions.get(String(sent.headers['authorization']));
  if (!person && !endpoint.open) throw new Refusal(20012, '登录已失效，请重新登录', 401);
  if (sent.method === 'POST') {
    const astray = Object.keys(sent.query).filter((name) => !query.includes(name));
    if (astray.length > 0) throw new Refusal(400, `${astray.join(', ')} must travel in the body`, 400);
    if (sent.headers['content-type'] !== 'application/json')
      throw new Refusal(400, 'Content-Type must be application/json', 400);
    if (typeof sent.body !== 'object') throw new Refusal(400, 'the body is no JSON object', 400);
  }
  const segments = Object.entries(pattern.exec(sent.path)?.groups ?? {});
  const texts = {
    ...Object.fromEntries(segments.map(([name, text]) => [name, decodeURIComponent(text)])),
    ...sent.query,
  };
  return endpoint.answer(texts, sent.body ?? {}, { ...call, person: person as Person });
}

/** Answers a request, also with a refusal. */
export function answer(root: string, sent: Sent, call: Call): Plan {
  try {
    return { data: dataFor(root, sent, call) ?? null };
  } catch (error) {
    const { code, message, status } = error instanceof Refusal ? error : new Refusal(500, String(error), 500);
    return { code, message, status };
  }
}
