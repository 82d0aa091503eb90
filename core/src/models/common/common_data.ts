import { isObject, JsonError } from '~/core/src/models/model';

/** The frame of every reply. Code 0 is success; -1 means that there was no reply. */
export class CommonData {
  constructor(
    readonly code: number | null,
    readonly message: string | null,
    readonly data: unknown,
    readonly timestamp: Date | null,
  ) {}

  static fromJson(json: unknown): CommonData {
    if (json !== null && !isObject(json)) throw new JsonError('CommonData', 'object', json);
    if (!json || Object.keys(json).length === 0) return new CommonData(-1, '', null, null);
    const { code = null, message = '', data = '', timestamp = Math.floor(Date.now() / 1000) } = json;
    if (code !== null && !Number.isSafeInteger(code)) throw new JsonError('CommonData "code"', 'int', code);
    if (message !== null && typeof message !== 'string') throw new JsonError('CommonData "message"', 'text', message);
    if (!Number.isSafeInteger(timestamp)) throw new JsonError('CommonData "timestamp"', 'int', timestamp);
    return new CommonData(code as number | null, message, data, new Date((timestamp as number) * 1000));
  }

  toJson() {
    return { code: this.code, message: this.message, data: this.data, timestamp: this.timestamp };
  }
}
