/** Phones read codes by themselves. */
export const prepareQrReader = (): void => undefined;
