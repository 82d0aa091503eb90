import type { Piece } from './pieces';

/** The publish settings of a piece. The platform stores all values as strings. */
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

/** The settings that only the web console can change. */
const others = { extra_attrs: '', images: '', open_wm: '', pub_time: '', tags: '' };

/** The publish settings of a piece: the saved ones, and defaults for the others. */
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
