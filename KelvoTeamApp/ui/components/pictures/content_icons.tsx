import { Image } from 'react-native';
import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { Data } from '~/core/src/models/content/my_file_list_model';
import { seriesOf } from '~/core/src/models/content/series';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { type ImageName, img } from '~/core/src/ui/pictures/images';

type Kind = { catalog: string; label: string; icon: ImageName; card: ImageName };

/** The kinds of items in a repository, with their names, their icons in lists and their pictures on cards. */
const kinds: Kind[] = [
  { catalog: 'doc', label: S.manuscript, icon: 'content_repo/series_atlas.png', card: 'content_repo/big_draf.png' },
  { catalog: 'image', label: S.picture, icon: 'content_repo/tupian.png', card: 'content_repo/big_image.png' },
  { catalog: 'video', label: S.video, icon: 'content_repo/shipin.png', card: 'content_repo/big_video.png' },
  { catalog: 'audio', label: S.voice, icon: 'content_repo/yinpin.png', card: 'content_repo/big_music.png' },
  { catalog: 'pdf', label: '文档', icon: 'content_repo/pdf.png', card: 'content_repo/big_pdf.png' },
  { catalog: 'officedoc', label: '文档', icon: 'content_repo/word.png', card: 'content_repo/big_word.png' },
  { catalog: 'officeexcel', label: '文档', icon: 'content_repo/excel.png', card: 'content_repo/big_excel.png' },
  { catalog: 'officeppt', label: '文档', icon: 'content_repo/ppt.png', card: 'content_repo/big_ppt.png' },
  { catalog: 'folder', label: '目录', icon: 'content_repo/wenjianjia.png', card: 'content_repo/big_folder.png' },
];
const other: Kind = {
  catalog: '',
  label: S.otherKind,
  icon: 'content_repo/other.png',
  card: 'content_repo/big_other.png',
};

const kindOf = (catalog: string | null) => kinds.find((kind) => kind.catalog === catalog) ?? other;

/** Only kinds that the app knows can be shown. */
export const canPreview = ({ catalog }: Pick<Data, 'catalog'>): boolean => kindOf(catalog) !== other;

/** The name of an item's kind. */
export const textType = ({ catalog }: Pick<Data, 'catalog'>): string => kindOf(catalog).label;

/** All icons take the same room, so that the texts behind them are aligned. */
function Sign({ image, size }: { image: ImageName; size: number }) {
  const { px } = useLook();
  return <Image source={img(image)} style={{ width: px(size), height: px(size), margin: px(20 - size) / 2 }} />;
}

/** The icon for the kind of a manuscript. */
export function SeriesIcon({ series }: { series?: string | null }) {
  return <Sign image={`content_repo/series_${seriesOf(series).picture}.png`} size={18} />;
}

/** The icon of an item in a row: `<ItemIcon {...item} />`, or `<ItemIcon catalog="folder" />`. */
export function ItemIcon({ catalog, series }: Pick<Data, 'catalog'> & { series?: string | null }) {
  if (catalog === 'doc') return <SeriesIcon series={series} />;
  return <Sign image={kindOf(catalog).icon} size={catalog === 'video' ? 17 : 20} />;
}

/** The picture on an item's card. */
export function ItemPicture({ catalog }: Pick<Data, 'catalog'>) {
  return <Image source={img(kindOf(catalog).card)} resizeMode="cover" style={filled} />;
}

/** The icon of an entry in a publish list. Grey if the entry is hidden. */
export function EntryIcon({ entry }: { entry: EpmAreas }) {
  const { colors } = useLook();
  const { icon, color } = seriesOf(entry.series);
  return <FaIconWidget icon={icon} size={20} color={entry.isHidden ? colors.faint : color} />;
}

const filled = { width: '100%', height: '100%' } as const;
