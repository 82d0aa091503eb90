import { decodeHeadUrl } from './string_wechat_util';

test.each([
  ['abc/1.png', 'https:abc/1.png?1700000000000'],
  ['http://a.test/1.png', 'http://a.test/1.png?1700000000000'],
  ['', ''],
  [null, ''],
])('the picture "%s" gets a URL that no cache has', (avatar, url) => {
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  expect(decodeHeadUrl(avatar)).toBe(url);
});
