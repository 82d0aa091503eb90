import type { Data } from '~/core/src/models/content/my_file_list_model';
import { parseJson, writeJson } from '~/core/src/models/json';
import { id, int, type JsonObject, json, list, model, text } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';

/** How a piece is shown in lists, and how many pictures it has there. */
export type CoverStyle = {
  name: 'threeImg' | 'bigImg' | 'singleImg' | 'noImg' | 'verticalImg';
  value: number;
  slots: number;
  shape?: 'third' | 'landscape' | 'portrait';
};

export const threeImg: CoverStyle = { name: 'threeImg', value: 1, slots: 3, shape: 'third' };
export const bigImg: CoverStyle = { name: 'bigImg', value: 2, slots: 1, shape: 'landscape' };
export const singleImg: CoverStyle = { name: 'singleImg', value: 3, slots: 1, shape: 'landscape' };
export const noImg: CoverStyle = { name: 'noImg', value: 4, slots: 0 };
export const verticalImg: CoverStyle = { name: 'verticalImg', value: 5, slots: 1, shape: 'portrait' };

/** Undefined if the app doesn't know the stored style. */
export const styleOf = (coverModel: number): CoverStyle | undefined =>
  [threeImg, bigImg, singleImg, noImg, verticalImg].find(({ value }) => value === coverModel);

/** A stored picture may have more keys, which are sent back unchanged. */
export type Picture = JsonObject & Pick<StoredPicture, 'id' | 'url' | 'thumb'>;

type Cover = {
  coverModel: number;
  /** At least three. A slot without a picture has no `url`. */
  coverImages: Picture[];
  carouselEnabled: boolean;
  /** The address of the picture. It is kept in the form while the carousel is switched off. */
  carouselImage: string;
  /** Plain data, because the form may be stored on the phone and read again. */
  storedStyle: Pick<StoredStyle, 'data' | 'model' | 'alias' | 'pcBannerUrl'>;
};

class StoredPicture extends model('StoredPicture', { id: id(), url: text(), thumb: text() }) {}

class StoredStyle extends model('StoredStyle', {
  data: list(json).or([]),
  model: int(),
  alias: text(),
  bannerUrl: text('banner_url'),
  pcBannerUrl: text('pc_banner_url'),
}) {}

export const pictureOf = ({ id, url, thumb }: Pick<Data, 'id' | 'url' | 'thumb'>): Picture => ({ id, url, thumb });

export const noPictures = (): Picture[] => Array.from({ length: 3 }, () => pictureOf(new StoredPicture()));

/** Throws if the stored style can't be read. */
export function readStyle(style: string | null): Cover {
  const stored = StoredStyle.fromJson(style ? parseJson(style) : {});
  const pictures = (stored.data ?? []).map((one) => ({
    ...pictureOf(StoredPicture.fromJson(one)),
    ...(one as JsonObject),
  }));
  return {
    coverModel: stored.model ?? noImg.value,
    coverImages: [...pictures, ...noPictures().slice(pictures.length)],
    carouselEnabled: Boolean(stored.bannerUrl),
    carouselImage: stored.bannerUrl ?? '',
    storedStyle: { ...stored },
  };
}

/** The pictures to save for the chosen style. With `threeImg`, more than the three that the form shows may be stored. */
const picturesOf = ({ coverModel, coverImages }: Cover): Picture[] =>
  coverModel === threeImg.value ? coverImages : coverImages.slice(0, styleOf(coverModel)?.slots ?? 0);

export const isCoverComplete = (cover: Cover): boolean => picturesOf(cover).every(({ url }) => url);

/** The style as JSON for the platform. A style that the app doesn't know is sent back unchanged. */
export function composeStyle(cover: Cover): string {
  const { coverModel, carouselEnabled, carouselImage, storedStyle } = cover;
  const style = styleOf(coverModel);
  const { data, model, alias } = storedStyle;
  return writeJson({
    ...(style ? { data: picturesOf(cover), model: coverModel, alias: S[style.name] } : { data, model, alias }),
    banner_url: carouselEnabled ? carouselImage : '',
    pc_banner_url: storedStyle.pcBannerUrl ?? '',
    ...(carouselEnabled && { banner: 'true' }),
  });
}
