/** Only browsers have several tabs. */
export const listenOtherTabs = (_follow: () => Promise<boolean>): void => undefined;
