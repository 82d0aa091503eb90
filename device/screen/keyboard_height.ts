/** Only Android keeps from the app that an open keyboard grows. */
export const listenKeyboardHeight = (_onHeight: (covered: number) => void): (() => void) | undefined => undefined;
