export const browser: string | undefined;
