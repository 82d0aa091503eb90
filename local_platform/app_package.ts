import { createHash } from 'node:crypto';

/** An empty zip archive after a megabyte of zeros, so that the progress of its download can be seen. */
export const appPackage = Buffer.concat([Buffer.alloc(1024 * 1024), Buffer.from('PK\x05\x06'), Buffer.alloc(18)]);
export const appPackageMd5 = createHash('md5').update(appPackage).digest('hex');
