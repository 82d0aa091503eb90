import { parseObject, writeJson } from '~/core/src/models/json';
import type { JsonObject } from '~/core/src/models/model';
import { secureStorage } from '~/device/storage/secure_storage';

/** Objects kept by name in the phone's secure storage. */
export const CacheUtil = {
  /** Without an object the entry goes. */
  putObject: (key: string, object?: JsonObject | null): Promise<void> =>
    object ? secureStorage.write(key, writeJson(object)) : secureStorage.remove(key),

  /** What cannot be read counts as missing. */
  getObject: (key: string): Promise<JsonObject | undefined> =>
    secureStorage.read(key).then(parseObject, () => undefined),
};
