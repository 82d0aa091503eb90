import { DateTimeFormatter } from './date_time_formatter';

const { splitDateFormat, formatDate, formatDateTime } = DateTimeFormatter;

test('a format is split into one for each wheel', () => {
  expect(splitDateFormat('')).toEqual([]);
  expect(splitDateFormat('yyyy-MM-dd')).toEqual(['yyyy', 'MM', 'dd']);
  expect(splitDateFormat('yyyy-MM-dd', 'datetime')).toEqual(['yyyy-MM-dd']);
  expect(splitDateFormat('yyyy-MM-dd,H时:m分', 'datetime')).toEqual(['yyyy-MM-dd', 'H时', 'm分']);
  expect(splitDateFormat('HH:mm', 'datetime')).toEqual(['yyyy-MM-dd', 'HH', 'mm']);
});

test.each([
  [2024, 'yyyy', '2024'],
  [2024, 'yy', '24'],
  [5, 'yy', '5'],
  [2024, 'y年', '2024'],
  [3, 'MM', '03'],
  [5, 'dd', '05'],
  [123, 'dd', '123'],
  [9, 'H时', '9时'],
  [7, '号', '7'],
])('%d in the format %s', (value, format, label) => {
  expect(formatDateTime(value, format, 'en_us')).toBe(label);
});

test.each([
  ['yyyy-MM-dd', 'en_us', '2024-03-06'],
  ['EEEE d MMMM yyyy', 'fr', 'Mercredi 6 Mars 2024'],
  ['MMM', 'fr', 'Mars'],
  ['MMM', 'zh_cn', 'Mar.'],
  ['EEE', 'es', 'Mie'],
  ['yyyy年M月d日 E', 'zh_cn', '2024年3月6日 周三'],
  ['', 'en_us', '2024-03-06 00:00:00.000'],
] as const)('a Wednesday as "%s" in %s', (format, locale, label) => {
  expect(formatDate(new Date(2024, 2, 6), format, locale)).toBe(label);
});
