const secrets = /^(token|authorization|verify_code|auth_key)$|password/i;
/** Phone numbers, and the personal data in applications for an official account. */
const identity = /^((\w+_)?tel|mp_(auth_info|user_name|address|mail|id_\w+))$/;

/** Whether the value of a parameter with this name must not get into logs, error reports or cache keys. */
export const isSecret = (name: string): boolean => secrets.test(name) || identity.test(name);

/** A deep copy without secret values. */
export function redact(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(redact);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !isSecret(name))
      .map(([name, part]) => [name, redact(part)]),
  );
}

/** Removes secrets from the query of an address. "code" is one there: the one-time code of a WeChat sign-in. */
export function redactAddress(address: string): string {
  const [path, query] = address.split('?');
  if (query === undefined) return address;
  const open = query.split('&').filter((pair) => !isSecret(pair.split('=')[0] ?? '') && !pair.startsWith('code='));
  return `${path}?${open.join('&')}`;
}
