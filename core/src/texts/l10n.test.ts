import { resolveLocale, S } from './l10n';

test.each([
  [['zh-Hant-TW', 'en-GB'], '欢迎使用翎翎', '欢迎回来', '我的撤稿'],
  [['ja-JP', 'en-GB', 'zh-CN'], 'welcome', '欢迎回来!', '我的撤稿轮播区'],
  [['fr-FR'], 'welcome', '欢迎回来!', '我的撤稿轮播区'],
])('a device set to %s', (languages, welcome, welcomeBack, withdrawn) => {
  S.load(resolveLocale(languages));
  expect([S.welcome, S.welcomeBack, S.myRetractioncarousel]).toEqual([welcome, welcomeBack, withdrawn]);
  expect([S.cancel, S.send]).toEqual(['取消', '发送']);
});
