import { Global } from '~/core/src/configuration/global';
import { weChatAvatarUrl } from './string_wechat_util';

test.each([
  ['//img.example.test/me.png', 'https://img.example.test/me.png'],
  ['http://img.example.test/me.png', 'http://img.example.test/me.png'],
  ['https://img.example.test/me.png', 'https://img.example.test/me.png'],
  ['', ''],
  [null, ''],
])('the picture at %s', (avatar, address) => {
  Global.account.avatar = avatar;
  expect(weChatAvatarUrl()).toBe(address);
});
