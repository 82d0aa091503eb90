/** The start and end of a broadcast, in whole minutes since 1970. */
export type LiveTimes = { start?: number; end?: number };

export const minuteOf = (time: Date): number => Math.floor(time.getTime() / 60_000);

const THIRTY_DAYS = 30 * 24 * 60;
const problems = {
  start: { early: '开始时间不能早于当前时间！', late: '开始时间必须设置在30天以内！' },
  end: { early: '结束时间必须晚于当前时间', late: '结束时间必须设置在30天以内！' },
};

/** Returns the error message for a start or end that was chosen at the minute `now`, if any. */
export function problemOf(which: keyof LiveTimes, minute: number, others: LiveTimes, now: number): string | undefined {
  const { start, end }: LiveTimes = { ...others, [which]: minute };
  if (minute < now) return problems[which].early;
  if (minute > now + THIRTY_DAYS) return problems[which].late;
  return start !== undefined && end !== undefined && start >= end ? '结束时间必须晚于开始时间！' : undefined;
}
