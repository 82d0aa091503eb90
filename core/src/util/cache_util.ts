import { parseObject, writeJson } from '~/core/src/models/json';
import type { JsonObject } from '~/core/src/models/model';
import { secureStorage } from '~/device/storage/secure_storage';

/** Objects in the phone's secure storage, by key. */
export const CacheUtil = {
  /** Without an object it removes the entry. */
  putObject: (key: string, object?: JsonObject | null): Promise<void> =>
    object ? secureStorage.write(key, writeJson(object)) : secureStorage.remove(key),

  /** Undefined also if the entry can't be read or parsed. */
  getObject: (key: string): Promise<JsonObject | undefined> =>
    secureStorage.read(key).then(parseObject, () => undefined),
};
