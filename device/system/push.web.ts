import { preference } from '~/device/storage/preferences';

const stored = preference<string>('registrationId');

/** Browsers get no push messages, but the platform asks for an id: a stored random one. */
export async function registrationId(_log: (...parts: unknown[]) => void): Promise<string> {
  const id = stored.read() ?? crypto.getRandomValues(new Uint32Array(2)).join('');
  stored.write(id);
  return id;
}
