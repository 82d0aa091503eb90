import { formatTime } from '~/core/src/util/date_util';
import { DatePickerI18n, type DateTimePickerLocale } from './i18n/date_picker_i18n';

/** Splits a picker's format into one format for each wheel, and formats the labels of the wheels. */
export const DateTimeFormatter = {
  /** In the mode "datetime" the first wheel shows the whole date. */
  splitDateFormat(format: string, mode?: 'datetime'): string[] {
    if (!format) return [];
    const pieces = format.split(/[|,\-/._: ]+/);
    if (!mode) return pieces;

    let date = '';
    let end = 0;
    for (const piece of pieces) {
      const start = format.indexOf(piece);
      if (/[yMdE]/.test(piece)) date += format.slice(end, start) + piece;
      end = start + piece.length;
    }
    return [date || 'yyyy-MM-dd', ...pieces.filter((piece) => /[Hms]/.test(piece) && !/[yMdE]/.test(piece))];
  },

  formatDate(date: Date, format: string, locale: DateTimePickerLocale): string {
    const values = { y: date.getFullYear(), M: date.getMonth() + 1, d: date.getDate(), E: date.getDay() || 7 };
    const standard = () => `${formatTime(date, 'YYYY-MM-DD hh:mm:ss')}.${`${date.getMilliseconds()}`.padStart(3, '0')}`;
    return fill(format, values, locale) ?? standard();
  },

  /** The label of a single number, such as a year or a minute. */
  formatDateTime(value: number, format: string, locale: DateTimePickerLocale): string {
    const values = { y: value, M: value, d: value, E: value, H: value, m: value, s: value };
    return fill(format, values, locale) ?? `${value}`;
  },
};

/** Replaces each letter of the format by its value. Returns undefined if the format contains none of the letters. */
function fill(format: string, values: Record<string, number>, locale: DateTimePickerLocale) {
  let text = format;
  for (const [letter, value] of Object.entries(values)) {
    if (format.includes(letter)) text = WRITERS[letter]?.(value, text, locale) ?? writeNumber(value, text, letter);
  }
  return text === format ? undefined : text;
}

function writeNumber(value: number, text: string, letter: string) {
  if (text.includes(letter + letter)) return text.replaceAll(letter + letter, `${value}`.padStart(2, '0'));
  return text.includes(letter) ? text.replaceAll(letter, `${value}`) : `${value}`;
}

const WRITERS: Record<string, (value: number, text: string, locale: DateTimePickerLocale) => string> = {
  y(year, text) {
    if (text.includes('yyyy')) return text.replaceAll('yyyy', `${year}`);
    return text.includes('yy') ? text.replaceAll('yy', `${year}`.slice(-2)) : `${year}`;
  },
  M(month, text, locale) {
    const name = (full: boolean) => DatePickerI18n.getLocaleMonths(locale, full)[month - 1] ?? '';
    if (text.includes('MMMM')) return text.replaceAll('MMMM', name(true));
    return text.includes('MMM') ? text.replaceAll('MMM', name(false)) : writeNumber(month, text, 'M');
  },
  E(weekday, text, locale) {
    const name = (full: boolean) => DatePickerI18n.getLocaleWeeks(locale, full)[weekday - 1] ?? '';
    return text.includes('EEEE') ? text.replaceAll('EEEE', name(true)) : text.replace(/E+/g, name(false));
  },
};
