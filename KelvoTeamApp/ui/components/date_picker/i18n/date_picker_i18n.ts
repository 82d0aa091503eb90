/** All clients of the platform share these names. The pickers of this app show only numbers, which are the same in each language. */
export type DateTimePickerLocale = 'en_us' | 'zh_cn' | 'es' | 'fr';

type Names = { months: string[]; monthsShort?: string[]; weeks: string[]; weeksShort?: string[] };

const names = (text: string) => text.split(' ');

const en_us = {
  months: names('January February March April May June July August September October November December'),
  monthsShort: names('Jan. Feb. Mar. Apr. May Jun Jul. Aug. Sep. Oct. Nov. Dec.'),
  weeks: names('Monday Tuesday Wednesday Thursday Friday Saturday Sunday'),
  weeksShort: names('Mon Tue Wed Thur Fri Sat Sun'),
};

const LOCALES: Record<DateTimePickerLocale, Names> = {
  en_us,
  zh_cn: {
    months: names('01 02 03 04 05 06 07 08 09 10 11 12'),
    weeks: names('星期一 星期二 星期三 星期四 星期五 星期六 星期日'),
    weeksShort: names('周一 周二 周三 周四 周五 周六 周日'),
  },
  es: {
    months: names('Enero Febrero Marzo Abril Mayo Junio Julio Agosto Septiembre Octubre Noviembre Diciembre'),
    weeks: names('Lunes Martes Miercoles Jueves Viernes Sabado Domingo'),
  },
  fr: {
    months: names('Janvier Février Mars Avril Mai Juin Juillet Août Septembre Octobre Novembre Décembre'),
    monthsShort: names('Janv. Févr. Mars Avr. Mai Juin Juil. Août Sept. Oct. Nov. Déc.'),
    weeks: names('Lundi Mardi Mercredi Jeudi Vendredi Samedi Dimanche'),
    weeksShort: names('Lun. Mar. Mer. Jeu. Ven. Sam. Dim.'),
  },
};

/** The names of the months, starting with January, and of the weekdays, starting with Monday. */
export const DatePickerI18n = {
  getLocaleMonths(locale: DateTimePickerLocale, full = true) {
    const { months, monthsShort = en_us.monthsShort } = LOCALES[locale];
    return full ? months : monthsShort;
  },
  getLocaleWeeks(locale: DateTimePickerLocale, full = true) {
    const { weeks, weeksShort = weeks.map((name) => name.slice(0, 3)) } = LOCALES[locale];
    return full ? weeks : weeksShort;
  },
};
