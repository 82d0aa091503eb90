import { Global } from '~/core/src/configuration/global';
import { parseObject } from '~/core/src/models/json';
import { log } from '~/core/src/util/log';
import { redact, redactAddress } from '~/core/src/util/redact';
import { HttpReply, type Interceptor } from './http_client';
import { responseCache } from './response_cache';

/** Keeps good replies, and gives the last one when the platform does not answer or is broken; a refusal is an answer. */
export const cache: Interceptor = {
  reply({ text, json }, { cacheKey, headers }) {
    const sameUser = (headers['Authorization'] ?? '') === (Global.account.authorization ?? '');
    if (cacheKey && sameUser && json?.['code'] === 0) responseCache.write(cacheKey, text);
  },
  async error({ reply }, { cacheKey, live }) {
    if (!cacheKey || live || (reply && reply.status < 500)) return undefined;
    const text = await responseCache.read(cacheKey);
    return text === undefined ? undefined : new HttpReply(200, text);
  },
};

/** Every request is JSON and, while someone is signed in, carries the token as it was given. */
export const decorator: Interceptor = {
  request({ headers }) {
    headers['Content-Type'] = 'application/json';
    if (Global.account.isLoggedIn) headers['Authorization'] = Global.account.authorization ?? '';
  },
};

/** What a developer sees of each exchange. */
export const logger: Interceptor = {
  request: ({ method, url, body }) => log(method, redactAddress(url), redact(parseObject(body))),
  reply: ({ status, json }, { url }) => log(status, redactAddress(url), redact(json)),
  error({ message, reply }, { url }) {
    log(message, redactAddress(url), redact(reply?.json));
    return undefined;
  },
};
