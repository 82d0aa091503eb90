import type { ApprovalMonthDataModel } from '~/core/src/models/approval/approval_calendar';
import { dayIndex, FIRST_YEAR, LAST_YEAR } from '~/KelvoTeamApp/ui/components/date_picker/calendar';
import type { Count } from '../../mixins/calendar_mixin';

/** A month shows six weeks, from a Sunday on. */
export const DAYS_SHOWN = 42;
export const MONTHS = (LAST_YEAR - FIRST_YEAR + 1) * 12;

/** The place of a day's month among all months that the calendar has. */
export const monthIndex = (day: Date) => (day.getFullYear() - FIRST_YEAR) * 12 + day.getMonth();
export const monthAt = (index: number) => new Date(FIRST_YEAR, index, 1);

/** The day that many days after the Sunday on or before the month's first day. */
export function dayOfMonthPage(month: Date, place: number): Date {
  return new Date(month.getFullYear(), month.getMonth(), 1 - month.getDay() + place);
}

const kinds = ['wait', 'cc', 'already', 'launch'] as const;

/** What each day has to show, by its place among all days. */
export function entriesByDay(data: ApprovalMonthDataModel | undefined): Map<number, Count[]> {
  const days = new Map<number, Count[]>();
  for (const type of kinds) {
    for (const { createdAt, id } of data?.[type] ?? []) {
      const day = dayIndex(createdAt);
      // A kind that a day has twice, or a thousand times, takes one row.
      const others = (days.get(day) ?? []).filter((entry) => entry.type !== type);
      days.set(day, [...others, { type, count: id ?? 0 }]);
    }
  }
  return days;
}
