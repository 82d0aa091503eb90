import { type DocPublishSettingsModel, publishSettingsFields } from '~/core/src/models/doc/doc_publish_settings';
import { parseJson, writeJson } from '~/core/src/models/json';
import { isObject, JsonError, type JsonObject } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';
import { composeStyle, isCoverComplete, readStyle } from './cover';

/** The fields that hold a text, in the order of the form. */
export type TextName = 'title' | 'subTitle' | 'headTitle' | 'source' | 'sourceUrl' | 'summary' | 'guide';

/** The stored settings of a manuscript, or of a piece that is published already. */
export type Stored = Pick<DocPublishSettingsModel, keyof typeof publishSettingsFields>;

export const isTime = (time: string | undefined): time is string => Boolean(time) && time !== '0';

/** Returns the text of a whole number as it is, and throws for any other text. */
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

/** For a setting that is stored in a text of its own. */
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
 * How each stored text is read into the form, and written from it. They are sent in this order. The type `Settings` is derived
 * from this table, so that the form can't have a field that is not stored. `PublishSettingsForm` draws a row for each.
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
  // The related manuscripts are sent back with all keys that the platform has sent.
  relationNews: {
    read: readRelated,
    write: (settings: { relatedOn: boolean; relatedItems: JsonObject[] }) =>
      writeJson(settings.relatedOn ? settings.relatedItems : []),
  },
  commentAvailable: flag('commentOn', true),
  // "0" for likes only, the id of a group of emojis, or "-1" for none.
  emoji: one('emoji', (text) => text || '0', String),
  ad: one('adOption', (text) => Number(whole(text)), String),
  // Seconds since 1970. "" and "0" mean no time, undefined is the time of the save.
  onlineTime: {
    read: (text: string | null) => ({ onlineTime: whole(text) }),
    write: ({ timedOn, onlineTime }: { timedOn: boolean; onlineTime: string | undefined }) =>
      timedOn ? (onlineTime ?? String(Math.floor(Date.now() / 1000))) : '',
  },
  // Not sent if the times are switched on without an end.
  offlineTime: {
    read: (text: string | null) => ({ offlineTime: whole(text) }),
    write: ({ timedOn, offlineTime }: { timedOn: boolean; offlineTime: string }) =>
      timedOn ? (isTime(offlineTime) ? offlineTime : undefined) : '',
  },
};
type Key = keyof typeof table;
const keys = Object.keys(table) as Key[];

/** All settings that the `write` functions of the table need. */
type Written = (typeof table)[Key]['write'] extends (settings: infer All) => unknown ? All : never;

/** The values of the form. `typedAuthor` and `typedKeyword` are typed in, but not added to the lists yet. */
export type Settings = Written & { typedAuthor: string; typedKeyword: string };

/** Throws if a stored value can't be read: the form would show another one, and a save would overwrite it. */
export function readSettings(stored: Stored): Settings {
  const read: Written = Object.assign({}, ...keys.map((key) => table[key].read(stored[key])));
  const { onlineTime, offlineTime } = read;
  return { ...read, timedOn: onlineTime !== offlineTime || isTime(onlineTime), typedAuthor: '', typedKeyword: '' };
}

/** The settings as they are sent and stored: every value is a text. */
export function metaOf(settings: Settings): Record<string, string> {
  const texts = keys.map((key) => [publishSettingsFields[key].rule.key ?? key, table[key].write(settings)]);
  return Object.fromEntries(texts.filter(([, text]) => text !== undefined));
}

/** Adds the name in the input field to the authors. */
export const addTypedAuthor = ({ authors, typedAuthor }: Settings): Partial<Settings> =>
  typedAuthor ? { authors: [...authors, typedAuthor], typedAuthor: '' } : {};

/** Adds the word in the input field to the keywords. */
export const addTypedKeyword = ({ keywords, typedKeyword }: Settings): Partial<Settings> =>
  typedKeyword ? { keywords: [...keywords, typedKeyword], typedKeyword: '' } : {};

/** The messages below the fields that can't be saved, in the order of the form. */
export function errorsIn({ title, source, summary, guide }: Settings) {
  const errors: Partial<Record<TextName, string>> = {};
  if (!title) errors.title = S.inputMainTitle;
  else if (title.length < 2 || title.length > 100) errors.title = S.mainTitleLenth;
  if (!source) errors.source = S.inputSourceTitle;
  if (!summary) errors.summary = S.inputDigest;
  else if (summary.length > 30) errors.summary = S.digestSuggest;
  if (guide.length > 200) errors.guide = S.introductionAtMost;
  return errors;
}

/** The first of the other settings that are missing, with the message about it. */
export function missingIn(settings: Settings): [name: keyof Settings, message: string] | [] {
  if (settings.keywords.length === 0) return ['keywords', '请设置关键词'];
  if (!isCoverComplete(settings)) return ['coverImages', S.setUpCoverImg];
  return settings.carouselEnabled && !settings.carouselImage ? ['carouselImage', S.setUpCarouselImg] : [];
}
