import { Global } from '~/core/src/configuration/global';
import { decodeHeadUrl, weChatAvatarUrl } from './string_wechat_util';

test.each([
  ['//img.example.test/me.png', 'https://img.example.test/me.png'],
  ['abc/me.png', 'https:abc/me.png'],
  ['http://img.example.test/me.png', 'http://img.example.test/me.png'],
  ['https://img.example.test/me.png', 'https://img.example.test/me.png'],
  ['', ''],
  [null, ''],
])('the picture at %s', (avatar, address) => {
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  Global.account.avatar = avatar;
  expect(weChatAvatarUrl()).toBe(address);
  expect(decodeHeadUrl(avatar)).toBe(address && `${address}?1700000000000`);
});
