/** A phone shows the app once. */
export const listenOtherTabs = (_follow: () => Promise<boolean>): void => undefined;
