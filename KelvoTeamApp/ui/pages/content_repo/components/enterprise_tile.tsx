import { Image, View } from 'react-native';
import type { EdmCategory } from '~/core/src/models/content/enterprise/edm_categorylist_model';
import { type EpmContent, ListKind } from '~/core/src/models/content/enterprise/epm_contentllist_model';
import type { EpmGroup } from '~/core/src/models/content/enterprise/epm_groupslist_model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { ContentTile, lastChange } from './content_tile';

type Props = {
  isCard?: boolean;
  image: ImageName;
  isQuoting?: boolean;
  name: string | null;
  note?: string;
  onPress?: () => unknown;
};

/** A category, group or list of a release library, as a row or as a card. */
export function EnterPriseTile({ image, isQuoting = false, ...tile }: Props) {
  const s = useStyles();
  return (
    <ContentTile
      {...tile}
      icon={<Image source={img(image)} style={s.icon} />}
      picture={
        <View style={[s.band, isQuoting && s.quoting]}>
          <Image source={img(image)} style={s.picture} />
        </View>
      }
    />
  );
}

type ItemProps<Item> = { item: Item; isCard?: boolean; onPress: () => unknown };

export const CategoryTile = ({
  item,
  note = lastChange(item.updatedAt),
  ...tile
}: ItemProps<EdmCategory> & { note?: string }) => (
  <EnterPriseTile {...tile} image="content_repo/edm_category.png" name={item.alias} note={note} />
);

export const GroupTile = ({ item, ...tile }: ItemProps<EpmGroup>) => (
  <EnterPriseTile
    {...tile}
    image="content_repo/epm_module.png"
    name={item.alias}
    note={`${S.createTime}：${KelvoDateUtil.getFormatTimeYMD(item.createdAt)}`}
  />
);

const listImages: Record<number, ImageName> = {
  [ListKind.link]: 'content_repo/epm_link_channel.png',
  [ListKind.quoting]: 'content_repo/epm_quote_channel.png',
  [ListKind.cascade]: 'content_repo/epm_cascade_channel.png',
};
export const listImage = ({ relationType }: Pick<EpmContent, 'relationType'>): ImageName =>
  listImages[relationType ?? 0] ?? 'content_repo/epm_common_channel.png';

export const ListTile = ({ item, ...tile }: ItemProps<EpmContent>) => (
  <EnterPriseTile
    {...tile}
    image={listImage(item)}
    isQuoting={item.relationType === ListKind.quoting}
    name={item.alias}
    note={lastChange(item.updatedAt)}
  />
);

const useStyles = makeStyles(({ px, colors }) => ({
  icon: { width: px(20), height: px(20) },
  band: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.softTint },
  quoting: { backgroundColor: colors.quotingTint },
  picture: { width: px(48), height: px(48) },
}));
