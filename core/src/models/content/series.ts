import { S } from '~/core/src/texts/l10n';
import type { IconName } from '~/core/src/ui/pictures/icon';

type Kind = {
  label: string;
  /** Its picture in a repository: `content_repo/series_….png`. The files of `atlas` and `imagetext` have each other's name. */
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

/** How most kinds look. Each says by itself which `page` edits it. */
const usual = { label: S.imageText, picture: 'atlas', icon: 'description', color: '#3F77E6' } as const;
const film = { icon: 'video', color: '#FF5722', hasMedia: true } as const;
const link = { ...usual, label: '链接', picture: 'link', icon: 'link', page: '/doc-link' } as const;

/** The kinds of manuscripts, by the platform's `series`. */
export const knownSeries = {
  imagetext: { ...usual, icon: 'image', color: '#FAAD14', page: '/doc-news', hasText: true },
  atlas: { ...usual, picture: 'imagetext', page: '/doc-gallery', hasMedia: true },
  video: { ...film, label: S.video, picture: 'video', page: '/doc-video' },
  svideo: { ...film, label: S.smallVideo, picture: 'svideo', page: '/doc-svideo', isUpright: true },
  h5: { ...usual, label: 'H5', picture: 'h5', icon: 'web', page: '/doc-h5-new' },
  link,
  booklink: link,
  live: { ...usual, label: S.live, page: undefined },
  blank: { ...usual, page: undefined, hasText: true },
} as const satisfies Record<string, Kind>;
export type Series = keyof typeof knownSeries;

/** A kind that the app doesn't know looks like most others, and can't be edited. */
export const seriesOf = (series: string | null | undefined): Kind =>
  (knownSeries as Partial<Record<string, Kind>>)[series ?? ''] ?? { ...usual, page: undefined };

export const isSeries = (series: string | null | undefined, ...known: Series[]): boolean =>
  known.some((one) => one === series);
