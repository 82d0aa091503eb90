import { preferredLanguages } from '~/device/system/languages';
import { messages as en } from './messages_en';
import { messages as zh } from './messages_zh';

const texts = { ...zh, ...en, send: '发送', writeMessage: '写消息', load };

/** The app's texts in the current locale: `S.cancel`. Before the first load they are the English catalogue's. */
export const S: Readonly<typeof texts> = texts;

/** Shows the texts of a locale, by itself the one that the device's languages ask for. */
function load(locale = resolveLocale(preferredLanguages())): void {
  Object.assign(S, zh, languageOf(locale) === 'zh' ? undefined : en);
}

/** The first of the languages that has a catalogue, whatever its script and country; English when none has. */
export const resolveLocale = (languages: readonly string[]) =>
  languages.map(languageOf).find((language) => language === 'en' || language === 'zh') ?? 'en';

const languageOf = (locale: string) => locale.slice(0, 2).toLowerCase();
