import { type Day, dayIndex, dayOf, momentAt, turn, withinWheels } from './calendar';

const day = (text: string): Day => {
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number);
  return { year, month, day };
};

test.each([
  ['2024-01-31', 'month', 2, '2024-02-1'],
  ['2024-03-15', 'month', 5, '2024-05-15'],
  ['2024-03-15', 'month', 4, '2024-04-1'],
  ['2024-02-29', 'year', 2023, '2023-02-1'],
  ['2000-02-29', 'year', 2004, '2004-02-29'],
  ['2024-03-15', 'day', 31, '2024-03-31'],
] as const)('from %s, turning the %s to %d', (from, wheel, value, to) => {
  expect(turn(day(from), wheel, value)).toEqual(day(to));
});

test.each([
  [new Date(1899, 5, 15), '1900-06-15'],
  [new Date(2101, 2, 10), '2100-03-10'],
  [new Date(2104, 1, 29), '2100-02-28'],
])('%s opens within the wheels', (date, opened) => {
  expect(dayOf(date)).toEqual(day(opened));
});

test('the wheel of all days', () => {
  expect(dayIndex(new Date(1900, 0, 1, 0, 30))).toBe(0);
  expect(dayIndex(new Date(2024, 2, 5, 23, 59))).toBe(45354);
  expect(dayIndex(withinWheels(new Date(2101, 0, 1)))).toBe(73413);
  expect(momentAt(45354, 11, 30, 42)).toEqual(new Date(2024, 2, 5, 11, 30, 42));
  expect(withinWheels(new Date(1899, 11, 31, 23))).toEqual(momentAt(0));
});
