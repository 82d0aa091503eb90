/** WeChat's SDK exists only for phones. */
export const registerWeChat = async (): Promise<void> => undefined;
