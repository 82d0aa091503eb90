/** WeChat knows no app in a browser. */
export const registerWeChat = async (): Promise<void> => undefined;
