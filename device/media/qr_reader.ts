/** Phones have a QR reader of their own. */
export const prepareQrReader = (): void => undefined;
