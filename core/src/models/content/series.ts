import { S } from '~/core/src/texts/l10n';
import type { IconName } from '~/core/src/ui/pictures/icon';

type Kind = {
  label: string;
  /** Its picture in a repository: `content_repo/series_….png`. */
  picture: 'atlas' | 'imagetext' | 'video' | 'svideo' | 'link' | 'h5';
  /** Its icon in a publish list. */
  icon: IconName;
  color: string;
  /** The page that edits it; undefined if the app has none. */
  page: '/doc-news' | '/doc-gallery' | '/doc-video' | '/doc-svideo' | '/doc-h5-new' | '/doc-link' | undefined;
  /** It consists of pictures or a film. */
  hasMedia?: true;
  /** Its film and cover are in portrait format. */
  isUpright?: true;
  /** It is published with its text. */
  hasText?: true;
};

/** Also for kinds that the app doesn't know. */
const other: Kind = { label: S.imageText, picture: 'atlas', icon: 'description', color: '#3F77E6', page: undefined };
const film = { icon: 'video', color: '#FF5722', hasMedia: true } as const;
const link = { ...other, label: '链接', picture: 'link', icon: 'link', page: '/doc-link' } as const;

/** The kinds of manuscripts, by the platform's `series`. */
export const knownSeries = {
  imagetext: { ...other, icon: 'image', color: '#FAAD14', page: '/doc-news', hasText: true },
  atlas: { ...other, picture: 'imagetext', page: '/doc-gallery', hasMedia: true },
  video: { ...film, label: S.video, picture: 'video', page: '/doc-video' },
  svideo: { ...film, label: S.smallVideo, picture: 'svideo', page: '/doc-svideo', isUpright: true },
  h5: { ...other, label: 'H5', picture: 'h5', icon: 'web', page: '/doc-h5-new' },
  link,
  booklink: link,
  live: { ...other, label: S.live },
  blank: { ...other, hasText: true },
} as const satisfies Record<string, Kind>;
export type Series = keyof typeof knownSeries;

export const seriesOf = (series: string | null | undefined): Kind =>
  (knownSeries as Partial<Record<string, Kind>>)[series ?? ''] ?? other;

export const isSeries = (series: string | null | undefined, ...known: Series[]): boolean =>
  known.some((one) => one === series);
