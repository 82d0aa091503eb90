/** Only browsers have a history beside the app's own, and a button that closes the app at once. */
export const useClosingQuestion = (_wouldLose: () => boolean): void => undefined;

export const pageIsBack = async (): Promise<void> => undefined;
