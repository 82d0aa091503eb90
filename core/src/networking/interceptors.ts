import { Global } from '~/core/src/configuration/global';
import { parseJson } from '~/core/src/models/json';
import { log } from '~/core/src/util/log';
import { redact, redactAddress } from '~/core/src/util/redact';
import type { HttpReply, Interceptor } from './http_client';
import { responseCache } from './response_cache';

/** A reply's JSON; undefined when it is none. */
export function jsonOf({ text }: HttpReply): unknown {
  try {
    return parseJson(text);
  } catch {
    return undefined;
  }
}

/** The code of a reply's envelope. */
export const codeOf = (reply: HttpReply): unknown => (jsonOf(reply) as { code?: unknown } | null | undefined)?.code;

/** Keeps good replies, and gives the last one when the platform does not answer or is broken; a refusal is an answer. */
export const cache: Interceptor = {
  reply(reply, { cacheKey, headers }) {
    const sameUser = (headers['Authorization'] ?? '') === (Global.account.authorization ?? '');
    if (cacheKey && sameUser && codeOf(reply) === 0) responseCache.write(cacheKey, reply.text);
  },
  async error({ reply }, { cacheKey, live }) {
    if (!cacheKey || live || (reply && reply.status < 500)) return undefined;
    const text = await responseCache.read(cacheKey);
    return text === undefined ? undefined : { status: 200, text };
  },
};

/** Every request is JSON and, while someone is signed in, carries the token as it was given. */
export const decorator: Interceptor = {
  request({ headers }) {
    headers['Content-Type'] = 'application/json';
    if (Global.account.isLoggedIn) headers['Authorization'] = Global.account.authorization ?? '';
  },
};

const readable = (text?: string) => (text === undefined ? undefined : redact(jsonOf({ status: 0, text })));

/** What a developer sees of each exchange. */
export const logger: Interceptor = {
  request: ({ method, url, body }) => log(method, redactAddress(url), readable(body)),
  reply: ({ status, text }, { url }) => log(status, redactAddress(url), readable(text)),
  error({ message, reply }, { url }) {
    log(message, redactAddress(url), readable(reply?.text));
    return undefined;
  },
};
