/** The texts that English devices show otherwise than Chinese ones. */
export const messages = {
  welcome: 'welcome',
  welcomeBack: '欢迎回来!',
  myRetractioncarousel: '我的撤稿轮播区',
};
