import { createHash, randomBytes } from 'node:crypto';
import { md5 } from './md5';

test.each([0, 1, 55, 56, 63, 64, 65, 100_000])("the MD5 of %d bytes is the same as Node's", (length) => {
  const bytes = randomBytes(length);
  expect(md5(new Uint8Array(bytes).buffer)).toBe(createHash('md5').update(bytes).digest('hex'));
});
