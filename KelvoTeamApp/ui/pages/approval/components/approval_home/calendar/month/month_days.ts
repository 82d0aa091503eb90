import type { ApprovalMonthDataModel } from '~/core/src/models/approval/approval_calendar';
import { dayIndex, FIRST_YEAR, LAST_YEAR } from '~/KelvoTeamApp/ui/components/date_picker/calendar';

/** The page of a month has six weeks, each from Sunday to Saturday. */
export const DAYS_SHOWN = 42;
export const MONTHS = (LAST_YEAR - FIRST_YEAR + 1) * 12;

/** The index of a day's month among all months of the calendar. */
export const monthIndex = (day: Date) => (day.getFullYear() - FIRST_YEAR) * 12 + day.getMonth();
export const monthAt = (index: number) => new Date(FIRST_YEAR, index, 1);

/** The day at index `place` on the page of a month. */
export function dayOfMonthPage(month: Date, place: number): Date {
  return new Date(month.getFullYear(), month.getMonth(), 1 - month.getDay() + place);
}

/** The approvals that wait for the user, were copied to them, or were decided or started by them. */
const types = ['wait', 'cc', 'already', 'launch'] as const;
export type DayEntry = { type: (typeof types)[number]; count: number };

/** The counts of each day, at most one of each type. The key is the `dayIndex`. */
export function entriesByDay(data: ApprovalMonthDataModel | undefined): Map<number, DayEntry[]> {
  const days = new Map<number, DayEntry[]>();
  for (const type of types) {
    for (const { createdAt, id } of data?.[type] ?? []) {
      const day = dayIndex(createdAt);
      // The platform may send a type twice for a day: the second count replaces the first.
      const others = (days.get(day) ?? []).filter((entry) => entry.type !== type);
      days.set(day, [...others, { type, count: id ?? 0 }]);
    }
  }
  return days;
}
