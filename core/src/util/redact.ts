const secrets = /^(token|authorization|verify_code|auth_key)$|password/i;
/** Phone numbers, and what else those show of themselves who want to open an official account. */
const identity = /^((\w+_)?tel|mp_(auth_info|user_name|address|mail|id_\w+))$/;

/** Names whose values stay on the device and in the request: they reach no log, report or cache key. */
export const isSecret = (name: string): boolean => secrets.test(name) || identity.test(name);

/** A copy without the secrets, at any depth. */
export function redact(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(redact);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !isSecret(name))
      .map(([name, part]) => [name, redact(part)]),
  );
}

/** An address without secrets in its query; there, "code" is the one-time code of a WeChat sign-in. */
export function redactAddress(address: string): string {
  const [path, query] = address.split('?');
  if (query === undefined) return address;
  const open = query.split('&').filter((pair) => !isSecret(pair.split('=')[0] ?? '') && !pair.startsWith('code='));
  return `${path}?${open.join('&')}`;
}
