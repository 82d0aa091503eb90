import type { Piece } from './pieces';

/** What a piece says of itself when it is published. Every value is a text, as the platform keeps them. */
export type Settings = Record<keyof typeof sentSettings | keyof typeof others, string>;

/** The settings that the app's forms send. */
export const sentSettings = {
  title: 'text',
  sub_title: 'text',
  head_title: 'text',
  source: 'text',
  source_url: 'text',
  author: 'text',
  flow_editor: 'text',
  duty_editor: 'text',
  statement: 'text',
  summary: 'text',
  guide: 'text',
  style: 'text',
  keywords: 'text',
  relation_news: 'text',
  comment_available: 'text',
  emoji: 'text',
  ad: 'text',
  online_time: 'text',
  offline_time: 'text?',
} as const;

/** Those that only the web console knows. */
const others = { extra_attrs: '', images: '', open_wm: '', pub_time: '', tags: '' };

/** The settings with which a piece is published: those that were saved, and for the others what follows from it. */
export const settingsOf = ({ alias, owner, text, settings }: Piece): Settings => ({
  ...others,
  sub_title: '',
  head_title: '',
  source_url: '',
  flow_editor: '',
  duty_editor: '',
  summary: '',
  guide: '',
  keywords: '',
  online_time: '',
  offline_time: '',
  ad: '0',
  author: owner.alias,
  comment_available: 'true',
  emoji: '-1',
  relation_news: '[]',
  source: '青澜日报',
  statement: 'false',
  style: text().style,
  title: alias,
  ...settings,
});
