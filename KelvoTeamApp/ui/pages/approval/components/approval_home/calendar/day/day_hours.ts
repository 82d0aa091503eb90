import type { ApprovalDayDataModel } from '~/core/src/models/approval/approval_calendar';
import type { Count } from '../../mixins/calendar_mixin';

/** So many approvals of an hour are named. */
export const LIMIT = 3;

/** An approval in its hour, or the entry that stands for all further ones. */
export type HourEntry = Count & { title: string };

/** The newest approvals of each hour, by the hour: those that wait for the user and those they got a copy of, together. */
export function entriesByHour(data: ApprovalDayDataModel | undefined, more: string): Map<number, HourEntry[]> {
  const hours = new Map<number, (HourEntry & { at: number })[]>();
  for (const type of ['wait', 'cc'] as const) {
    for (const { createdAt, id, processes } of data?.[type] ?? []) {
      const hour = createdAt.getHours();
      const entries = (processes ?? []).map((one) => ({
        type,
        title: one.name ?? '',
        count: id ?? 0,
        at: one.createdAt.getTime(),
      }));
      hours.set(hour, [...(hours.get(hour) ?? []), ...entries]);
    }
  }
  return new Map(
    [...hours].map(([hour, entries]) => {
      const newest: HourEntry[] = entries.sort((a, b) => b.at - a.at).slice(0, LIMIT);
      if (entries.length > LIMIT) newest.push({ type: 'load-more', title: more, count: 0 });
      return [hour, newest];
    }),
  );
}
