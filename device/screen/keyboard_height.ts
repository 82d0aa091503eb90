/** Only Android needs this: on iOS, React Native's events include changes of the height. */
export const listenKeyboardHeight = (_onHeight: (covered: number) => void): (() => void) | undefined => undefined;
