import type { Platform } from './server';

/** Asks the API as one person, for tests; what is sent as a body makes it a POST. */
export function askAs(platform: Platform, account: string) {
  const headers = { Authorization: platform.signIn(account).token, 'Content-Type': 'application/json' };
  return async <T>(path: string, body?: object): Promise<{ code: number; data: T }> => {
    const options = { headers, ...(body && { method: 'POST', body: JSON.stringify(body) }) };
    return (await (await fetch(`${platform.address}/vindrel/v1/${path}`, options)).json()) as { code: number; data: T };
  };
}
