import type { messages as zh } from './messages_zh';

/** The texts that differ on English devices. All others are shown in Chinese there, too. */
export const messages = {
  welcome: 'welcome',
  welcomeBack: '欢迎回来!',
  myRetractioncarousel: '我的撤稿轮播区',
} satisfies Partial<typeof zh>;
