import { createHash } from 'node:crypto';

/** An empty archive behind a megabyte of nothing: long enough for a progress bar to move. */
export const appPackage = Buffer.concat([Buffer.alloc(1024 * 1024), Buffer.from('PK\x05\x06'), Buffer.alloc(18)]);
export const appPackageMd5 = createHash('md5').update(appPackage).digest('hex');
