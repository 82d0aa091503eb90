import { type DocPublishSettingsModel, publishSettingsFields } from '~/core/src/models/doc/doc_publish_settings';
import { parseJson, writeJson } from '~/core/src/models/json';
import { isObject, JsonError, type JsonObject } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';
import { composeStyle, isCoverComplete, readStyle } from './cover';

/** The fields that hold a text, in the order of the form. */
export type TextName = 'title' | 'subTitle' | 'headTitle' | 'source' | 'sourceUrl' | 'summary' | 'guide';

/** What is stored for a piece that is still to be published, and for a published one. */
export type Stored = Pick<DocPublishSettingsModel, keyof typeof publishSettingsFields>;

export const isTime = (time: string | undefined): time is string => Boolean(time) && time !== '0';

function whole(text: string | null): string {
  if (text && !/^-?\d+$/.test(text)) throw new JsonError('publish settings', 'a whole number', text);
  return text ?? '';
}

function readRelated(text: string | null) {
  const relatedItems: unknown = text ? parseJson(text) : [];
  if (Array.isArray(relatedItems) && relatedItems.every(isObject))
    return { relatedOn: relatedItems.length > 0, relatedItems };
  throw new JsonError('relation_news', 'list of objects', relatedItems);
}

/** What is stored for a single field of the form. */
const one = <Name extends string, T>(name: Name, read: (text: string | null) => T, write: (value: T) => string) => ({
  read: (text: string | null) => ({ [name]: read(text) }),
  write: (settings: Record<Name, T>) => write(settings[name]),
});
const text = <Name extends TextName>(name: Name) => one(name, (text) => text ?? '', String);
const names = <Name extends string>(name: Name) =>
  one(
    name,
    (text) => (text ? text.split(',') : []),
    (parts) => parts.join(','),
  );
const flag = <Name extends string>(name: Name, initially: boolean) =>
  one(name, (text) => text === 'true' || (text !== 'false' && initially), String);

/**
 * How each stored text fills the form and is written from it, in the order in which they are sent. The form has the fields that
 * are named here, and no others: one that could be typed and is not stored does not compile.
 */
const table = {
  title: text('title'),
  subTitle: text('subTitle'),
  headTitle: text('headTitle'),
  source: text('source'),
  sourceUrl: text('sourceUrl'),
  author: names('authors'),
  flowEditor: names('processEditorAliases'),
  dutyEditor: names('responsibleEditorAliases'),
  statement: flag('originalStatement', false),
  summary: text('summary'),
  guide: text('guide'),
  style: { read: readStyle, write: composeStyle },
  keywords: names('keywords'),
  // Manuscripts with all that the platform says of them.
  relationNews: {
    read: readRelated,
    write: (settings: { relatedOn: boolean; relatedItems: JsonObject[] }) =>
      writeJson(settings.relatedOn ? settings.relatedItems : []),
  },
  commentAvailable: flag('commentOn', true),
  // "0" for likes alone, the id of a group of emojis, or "-1" for nothing.
  emoji: one('emoji', (text) => text || '0', String),
  ad: one('adOption', (text) => Number(whole(text)), String),
  // Seconds since 1970; "" and "0" are no time, undefined is the moment of saving.
  onlineTime: {
    read: (text: string | null) => ({ onlineTime: whole(text) }),
    write: ({ timedOn, onlineTime }: { timedOn: boolean; onlineTime: string | undefined }) =>
      timedOn ? (onlineTime ?? String(Math.floor(Date.now() / 1000))) : '',
  },
  // An end that is not set is left out.
  offlineTime: {
    read: (text: string | null) => ({ offlineTime: whole(text) }),
    write: ({ timedOn, offlineTime }: { timedOn: boolean; offlineTime: string }) =>
      timedOn ? (isTime(offlineTime) ? offlineTime : undefined) : '',
  },
};
type Key = keyof typeof table;
const keys = Object.keys(table) as Key[];

/** What all lines of the table are written from. */
type Written = (typeof table)[Key]['write'] extends (settings: infer All) => unknown ? All : never;

/** The settings of a piece as a form shows them, with what stands in the fields for authors and keywords and is none yet. */
export type Settings = Written & { typedAuthor: string; typedKeyword: string };

/** Fills a form; throws when something stored cannot be read, for it would be saved over. */
export function readSettings(stored: Stored): Settings {
  const read: Written = Object.assign({}, ...keys.map((key) => table[key].read(stored[key])));
  const { onlineTime, offlineTime } = read;
  return { ...read, timedOn: onlineTime !== offlineTime || isTime(onlineTime), typedAuthor: '', typedKeyword: '' };
}

/** What both kinds of stored settings take, every value a text. */
export function metaOf(settings: Settings): Record<string, string> {
  const texts = keys.map((key) => [publishSettingsFields[key].rule.key ?? key, table[key].write(settings)]);
  return Object.fromEntries(texts.filter(([, text]) => text !== undefined));
}

/** A name that was typed and not yet taken counts as an author. */
export const takeAuthor = ({ authors, typedAuthor }: Settings): Partial<Settings> =>
  typedAuthor ? { authors: [...authors, typedAuthor], typedAuthor: '' } : {};

/** So does a keyword. */
export const takeKeyword = ({ keywords, typedKeyword }: Settings): Partial<Settings> =>
  typedKeyword ? { keywords: [...keywords, typedKeyword], typedKeyword: '' } : {};

export type Faults = Partial<Record<TextName, string>>;

/** What is wrong with the texts, the first one first. */
export function faultsOf({ title, source, summary, guide }: Settings): Faults {
  const faults: Faults = {};
  if (!title) faults.title = S.inputMainTitle;
  else if (title.length < 2 || title.length > 100) faults.title = S.mainTitleLenth;
  if (!source) faults.source = S.inputSourceTitle;
  if (!summary) faults.summary = S.inputDigest;
  else if (summary.length > 30) faults.summary = S.digestSuggest;
  if (guide.length > 200) faults.guide = S.introductionAtMost;
  return faults;
}

/** What else is missing; the user hears of one thing at a time. */
export function lackOf(settings: Settings): string | undefined {
  if (settings.keywords.length === 0) return '请设置关键词';
  if (!isCoverComplete(settings)) return S.setUpCoverImg;
  return settings.carouselEnabled && !settings.carouselImage ? S.setUpCarouselImg : undefined;
}
