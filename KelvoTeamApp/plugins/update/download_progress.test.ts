import { downloadProgress } from './download_progress';

const mebibyte = 1024 * 1024;

test.each([
  [0, 0, 0, '下载中...0M/0%'],
  [20 * mebibyte, 50 * mebibyte, 40, '下载中...50M/40%'],
  [1, 1.5 * mebibyte, 0, '下载中...2M/0%'],
  [20 * mebibyte, -1, 0, '下载中...'],
])('%d of %d bytes', (received, total, percent, label) =>
  expect(downloadProgress(received, total)).toEqual({ percent, label }),
);
