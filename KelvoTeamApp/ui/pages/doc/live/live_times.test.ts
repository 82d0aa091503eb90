import { type LiveTimes, minuteOf, problemOf } from './live_times';

const now = 1000;
const month = 43_200;
const order = '结束时间必须晚于开始时间！';
const cases: [keyof LiveTimes, number, LiveTimes, string | undefined][] = [
  ['start', now, {}, undefined],
  ['start', now - 1, {}, '开始时间不能早于当前时间！'],
  ['start', now + month, {}, undefined],
  ['start', now + month + 1, {}, '开始时间必须设置在30天以内！'],
  ['end', now, {}, undefined],
  ['end', now - 1, {}, '结束时间必须晚于当前时间'],
  ['end', now + month + 1, {}, '结束时间必须设置在30天以内！'],
  ['start', now + 5, { start: now, end: now + 5 }, order],
  ['end', now + 5, { start: now + 5, end: now + 9 }, order],
  ['end', now + 6, { start: now + 5 }, undefined],
];

test.each(cases)('%s at %d beside %o', (which, minute, others, problem) => {
  expect(problemOf(which, minute, others, now)).toBe(problem);
});

test('the seconds of a chosen time are ignored', () => {
  const at = (time: string) => minuteOf(new Date(`2026-05-01T${time}Z`));
  expect(at('10:30:45')).toBe(at('10:30:00'));
});
