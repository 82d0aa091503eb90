import { MemoryUntil } from './memory_unit_transform';

const KB = 1024;
const MB = KB * KB;
const GB = MB * KB;

test.each([
  [null, ''],
  [0, ''],
  [500, '500B'],
  [1023, '1023B'],
  [KB, '1KB'],
  [1034, '1KB'],
  [1100, '1.07KB'],
  [1536, '1.50KB'],
  [MB - 1, '1023.99KB'],
  [MB + KB, '1MB'],
  [MB + 96 * KB, '1.09MB'],
  [12 * MB, '12MB'],
  [3 * GB + 300 * MB, '3.29GB'],
  [1536 * GB, '1536GB'],
])('%s bytes read "%s"', (size, text) => expect(MemoryUntil.getRollupSize(size)).toBe(text));
