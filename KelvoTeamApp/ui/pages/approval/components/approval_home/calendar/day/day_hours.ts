import type { ApprovalDayDataModel } from '~/core/src/models/approval/approval_calendar';
import type { Count } from '../../mixins/calendar_mixin';

/** So many approvals of an hour are named. */
export const LIMIT = 3;

/** An approval in its hour, or the entry that stands for all further ones. */
export type HourEntry = Count & { title: string };

/** The newest approvals of each hour, by the hour: those that wait for the user and those they got a copy of, together. */
export function entriesByHour(data: ApprovalDayDataModel | undefined, more: string): Map<number, HourEntry[]> {
  const hours = new Map<number, { named: (HourEntry & { at: number })[]; total: number }>();
  for (const type of ['wait', 'cc'] as const) {
    for (const { createdAt, id, processes } of data?.[type] ?? []) {
      const at = createdAt.getHours();
      const hour = hours.get(at) ?? { named: [], total: 0 };
      hours.set(at, hour);
      const count = id ?? 0;
      // The platform may send only the first few of each kind.
      hour.total += Math.max(count, processes.length);
      for (const one of processes) hour.named.push({ type, title: one.name ?? '', count, at: one.createdAt.getTime() });
    }
  }
  return new Map(
    [...hours].map(([at, { named, total }]) => {
      const newest: HourEntry[] = named.sort((a, b) => b.at - a.at).slice(0, LIMIT);
      if (total > newest.length) newest.push({ type: 'load-more', title: more, count: 0 });
      return [at, newest];
    }),
  );
}
