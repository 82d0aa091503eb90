import { storageOf } from './account_storage';

const GB = 1024 ** 3;

test.each([
  [1.5 * GB, 10 * GB, '已使用1.50GB,共10GB', 0.15],
  [0, 10 * GB, '共10GB', 0],
  [null, null, '共0M', 0],
  [GB, 0, '已使用1GB,共0M', 0],
  [2 * GB, GB, '已使用2GB,共1GB', 1],
])('%s of %s bytes', (used, total, text, fraction) => {
  const storage = storageOf({ used, total });
  expect(storage.text).toBe(text);
  expect(storage.fraction).toBeCloseTo(fraction);
});
