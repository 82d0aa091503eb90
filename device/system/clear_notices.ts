/** Only iOS keeps a number on the app's icon until the app takes it away. */
export async function clearNotices(): Promise<void> {}
