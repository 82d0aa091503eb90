/** A day as shown by three wheels. */
export type Day = { year: number; month: number; day: number };

export const FIRST_YEAR = 1900;
export const LAST_YEAR = 2100;

export const daysInMonth = ({ year, month }: Day) => new Date(Date.UTC(year, month, 0)).getUTCDate();

/** The day of a date. A year outside the wheels' range becomes the first or last year. */
export function dayOf(date: Date): Day {
  const year = Math.min(LAST_YEAR, Math.max(FIRST_YEAR, date.getFullYear()));
  const day = { year, month: date.getMonth() + 1, day: date.getDate() };
  return { ...day, day: Math.min(day.day, daysInMonth(day)) };
}

/** The new day when one wheel is turned. If the new month has another number of days, it is the first of the month. */
export function turn(from: Day, wheel: keyof Day, value: number): Day {
  const to = { ...from, [wheel]: value };
  return daysInMonth(to) === daysInMonth(from) ? to : { ...to, day: 1 };
}

const DAY = 24 * 60 * 60 * 1000;
const FIRST_DAY = Date.UTC(FIRST_YEAR, 0, 1);

/** The number of days on the wheel that shows all days. */
export const DAYS = (Date.UTC(LAST_YEAR + 1, 0, 1) - FIRST_DAY) / DAY;

/** The index of a day on that wheel. The calculation uses UTC, where every day has 24 hours. */
export const dayIndex = (date: Date) =>
  (Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) - FIRST_DAY) / DAY;

/** The local date for an index on that wheel and a time of day. */
export const momentAt = (index: number, hour = 0, minute = 0, second = 0) =>
  new Date(FIRST_YEAR, 0, 1 + index, hour, minute, second);

/** The date itself, or the first or last one on the wheels if it is outside their range. */
export function withinWheels(date: Date) {
  const first = new Date(FIRST_YEAR, 0, 1);
  const last = new Date(LAST_YEAR, 11, 31, 23, 59, 59);
  return date < first ? first : date > last ? last : date;
}
