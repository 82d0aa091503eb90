import { parseJson, writeJson } from '~/core/src/models/json';
import type { Platform } from './server';

/** For tests: calls the API as one person. With a body it sends a POST. */
export function askAs(platform: Platform, account: string) {
  const headers = { Authorization: platform.signIn(account).token, 'Content-Type': 'application/json' };
  return async <T>(path: string, body?: object): Promise<{ code: number; data: T }> => {
    const options = { headers, ...(body && { method: 'POST', body: writeJson(body) }) };
    const reply = await fetch(`${platform.address}/vindrel/v1/${path}`, options);
    return parseJson(await reply.text()) as { code: number; data: T };
  };
}
