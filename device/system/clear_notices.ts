/** Only iOS needs this: the number on the app's icon stays until the app removes it. */
export async function clearNotices(): Promise<void> {}
