/** A day as its three wheels show it. */
export type Day = { year: number; month: number; day: number };

export const FIRST_YEAR = 1900;
export const LAST_YEAR = 2100;

export const daysInMonth = ({ year, month }: Day) => new Date(Date.UTC(year, month, 0)).getUTCDate();

/** The day of a moment; one outside the wheels' years moves into the nearest of them. */
export function dayOf(date: Date): Day {
  const year = Math.min(LAST_YEAR, Math.max(FIRST_YEAR, date.getFullYear()));
  const day = { year, month: date.getMonth() + 1, day: date.getDate() };
  return { ...day, day: Math.min(day.day, daysInMonth(day)) };
}

/** The day after one wheel has turned: the first of the month when that is longer or shorter than the one before. */
export function turn(from: Day, wheel: keyof Day, value: number): Day {
  const to = { ...from, [wheel]: value };
  return daysInMonth(to) === daysInMonth(from) ? to : { ...to, day: 1 };
}

const DAY = 24 * 60 * 60 * 1000;
const FIRST_DAY = Date.UTC(FIRST_YEAR, 0, 1);

/** How many days the wheel of all days holds. */
export const DAYS = (Date.UTC(LAST_YEAR + 1, 0, 1) - FIRST_DAY) / DAY;

/** The place of a day on that wheel, whatever the time zone. */
export const dayIndex = (date: Date) =>
  (Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) - FIRST_DAY) / DAY;

/** The local moment at a place of that wheel and at a time of day. */
export const momentAt = (index: number, hour = 0, minute = 0, second = 0) =>
  new Date(FIRST_YEAR, 0, 1 + index, hour, minute, second);

/** The moment itself, or the wheels' first or last one when it lies beyond them. */
export function withinWheels(date: Date) {
  const first = new Date(FIRST_YEAR, 0, 1);
  const last = new Date(LAST_YEAR, 11, 31, 23, 59, 59);
  return date < first ? first : date > last ? last : date;
}
