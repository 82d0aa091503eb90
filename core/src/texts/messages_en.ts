import type { messages as zh } from './messages_zh';

/**
 * The texts that differ on English devices. All others are shown in Chinese there, too. Read these three only in functions: when
 * the constants of a module are created, the language may not be known yet.
 */
export const messages = {
  welcome: 'welcome',
  welcomeBack: '欢迎回来!',
  myRetractioncarousel: '我的撤稿轮播区',
} satisfies Partial<typeof zh>;
