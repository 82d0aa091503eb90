/** All times are written in China's time zone, wherever the platform runs. */
const zone = '+08:00';
const zoneInSeconds = 8 * 3600;

/** In seconds, like all times of the platform. */
export const now = (): number => Math.floor(Date.now() / 1000);

/** Parses "2024-03-05 10:15:00" to seconds. Returns NaN for any other format. */
export const readTime = (text: string): number =>
  /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(text) ? Date.parse(text.replace(' ', 'T') + zone) / 1000 : Number.NaN;

/** "2024-03-05T10:15:00+08:00" */
export const writeTime = (time: number): string =>
  new Date((time + zoneInSeconds) * 1000).toISOString().slice(0, 19) + zone;

/** The times of what never changes: positions, departments, places, channels to follow. */
export const sinceFounding = { created_at: '2023-03-01T09:00:00+08:00', updated_at: '2023-03-01T09:00:00+08:00' };
