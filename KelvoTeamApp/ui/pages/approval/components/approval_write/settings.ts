import type { DocPublishSettingsModel, publishSettingsFields } from '~/core/src/models/doc/doc_publish_settings';
import { parseJson, writeJson } from '~/core/src/models/json';
import { isObject, JsonError, type JsonObject } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';
import { type Cover, composeStyle, isCoverComplete, readStyle } from './cover';

/** The settings of a piece as a form shows them. */
export type Settings = Cover & {
  title: string;
  subTitle: string;
  headTitle: string;
  source: string;
  sourceUrl: string;
  summary: string;
  guide: string;
  authors: string[];
  /** What stands in the field for authors and is none yet. */
  typedAuthor: string;
  responsibleEditorAliases: string[];
  processEditorAliases: string[];
  keywords: string[];
  /** The same in the field for keywords. */
  typedKeyword: string;
  originalStatement: boolean;
  relatedOn: boolean;
  /** Manuscripts with all that the platform says of them. */
  relatedItems: JsonObject[];
  commentOn: boolean;
  /** "0" for likes alone, the id of a group of emojis, or "-1" for nothing. */
  emoji: string;
  timedOn: boolean;
  /** Seconds since 1970; "" and "0" are no time, undefined is the moment of saving. */
  onlineTime: string | undefined;
  offlineTime: string;
  adOption: number;
};

/** The fields that hold a text, in the order of the form. */
export type TextName = 'title' | 'subTitle' | 'headTitle' | 'source' | 'sourceUrl' | 'summary' | 'guide';

/** What is stored for a piece that is still to be published, and for a published one. */
export type Stored = Pick<DocPublishSettingsModel, keyof typeof publishSettingsFields>;

export const isTime = (time: string | undefined): time is string => Boolean(time) && time !== '0';

const split = (text: string | null) => (text ? text.split(',') : []);
const flag = (text: string | null, initially: boolean) => text === 'true' || (text !== 'false' && initially);

function whole(text: string | null): string {
  if (text && !/^-?\d+$/.test(text)) throw new JsonError('publish settings', 'a whole number', text);
  return text ?? '';
}

function readRelated(text: string | null): JsonObject[] {
  const items = text ? parseJson(text) : [];
  if (Array.isArray(items) && items.every(isObject)) return items;
  throw new JsonError('relation_news', 'list of objects', items);
}

/** Fills a form; throws when something stored cannot be read, for it would be saved over. */
export function readSettings(stored: Stored): Settings {
  const [onlineTime, offlineTime] = [whole(stored.onlineTime), whole(stored.offlineTime)];
  const relatedItems = readRelated(stored.relationNews);
  return {
    title: stored.title ?? '',
    subTitle: stored.subTitle ?? '',
    headTitle: stored.headTitle ?? '',
    source: stored.source ?? '',
    sourceUrl: stored.sourceUrl ?? '',
    summary: stored.summary ?? '',
    guide: stored.guide ?? '',
    authors: split(stored.author),
    typedAuthor: '',
    responsibleEditorAliases: split(stored.dutyEditor),
    processEditorAliases: split(stored.flowEditor),
    keywords: split(stored.keywords),
    typedKeyword: '',
    originalStatement: flag(stored.statement, false),
    ...readStyle(stored.style),
    relatedOn: relatedItems.length > 0,
    relatedItems,
    commentOn: flag(stored.commentAvailable, true),
    emoji: stored.emoji || '0',
    timedOn: onlineTime !== offlineTime || isTime(onlineTime),
    onlineTime,
    offlineTime,
    adOption: Number(whole(stored.ad)),
  };
}

/** What both kinds of stored settings take, every value a text. An end that is not set is left out. */
export function metaOf(settings: Settings) {
  const { relatedOn, relatedItems, timedOn, onlineTime, offlineTime } = settings;
  return {
    title: settings.title,
    sub_title: settings.subTitle,
    head_title: settings.headTitle,
    source: settings.source,
    source_url: settings.sourceUrl,
    author: settings.authors.join(','),
    flow_editor: settings.processEditorAliases.join(','),
    duty_editor: settings.responsibleEditorAliases.join(','),
    statement: String(settings.originalStatement),
    summary: settings.summary,
    guide: settings.guide,
    style: composeStyle(settings),
    keywords: settings.keywords.join(','),
    relation_news: writeJson(relatedOn ? relatedItems : []),
    comment_available: String(settings.commentOn),
    emoji: settings.emoji,
    ad: String(settings.adOption),
    online_time: timedOn ? (onlineTime ?? String(Math.floor(Date.now() / 1000))) : '',
    ...(timedOn ? isTime(offlineTime) && { offline_time: offlineTime } : { offline_time: '' }),
  };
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
