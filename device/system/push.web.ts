import { preferences } from '~/device/storage/preferences';

/** Browsers get no push messages, but the platform asks for an id: a stored random one. */
export async function registrationId(_log: (...parts: unknown[]) => void): Promise<string> {
  const id = preferences.read<string>('registrationId') ?? crypto.getRandomValues(new Uint32Array(2)).join('');
  preferences.write('registrationId', id);
  return id;
}
