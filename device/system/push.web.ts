import { preferences } from '~/device/storage/preferences';

/** The browser plays a phone that the push service knows: its id is made once and kept. */
export async function registrationId(_log: (...parts: unknown[]) => void): Promise<string> {
  const id = preferences.read<string>('registrationId') ?? crypto.getRandomValues(new Uint32Array(2)).join('');
  preferences.write('registrationId', id);
  return id;
}
