import type { ReactElement, ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { type Data, type Folder, isFolder } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { ItemIcon, ItemPicture } from '~/KelvoTeamApp/ui/components/pictures/content_icons';

type Props = {
  isCard?: boolean;
  name: string | null;
  icon: ReactElement;
  /** Fills the upper part of a card. */
  picture?: ReactElement;
  /** Before the name in a row, on the picture in a card. */
  tag?: ReactElement;
  /** Below the name in a row. */
  note?: string;
  /** Shows the name in grey: the item is hidden or can't be opened. */
  isFaint?: boolean;
  onPress?: () => unknown;
  /** A button at the end of a row, in the lower right corner of a card. */
  trailing?: ReactElement;
};

/** An item of a repository, as a row or as a card. */
export function ContentTile({ isCard, name, icon, picture, tag, note, isFaint, onPress, trailing }: Props) {
  const s = useStyles();
  const title = (
    <Text numberOfLines={1} style={[isCard ? s.caption : s.name, isFaint && s.faint]}>
      {name}
    </Text>
  );
  return isCard ? (
    <View style={s.card}>
      <Body style={s.content} onPress={onPress}>
        <View style={s.picture}>{picture}</View>
        <View style={s.tag}>{tag}</View>
        <View style={[s.foot, trailing && s.besideCorner]}>
          {icon}
          {title}
        </View>
      </Body>
      <View style={s.corner}>{trailing}</View>
    </View>
  ) : (
    <View style={s.row}>
      <Body style={s.facts} onPress={onPress}>
        {icon}
        <View style={s.lines}>
          <View style={s.line}>
            {tag}
            {title}
          </View>
          <View style={s.notes}>
            {note?.match(/[^：]*：|[^：]+/g)?.map((part) => (
              <Text key={part} style={s.note}>
                {part}
              </Text>
            ))}
          </View>
        </View>
      </Body>
      {trailing}
    </View>
  );
}

type BodyProps = Pick<Props, 'onPress'> & { style: ViewStyle; children: ReactNode };

/** A button if there is an `onPress`, else a plain view. */
const Body = ({ onPress, ...rest }: BodyProps) => (onPress ? <Tap {...rest} onPress={onPress} /> : <View {...rest} />);

export const lastChange = (time: string | null) => `${S.lastChangeTime}：${KelvoDateUtil.getFormatTimeYMD(time)}`;

type ItemProps = { item: Data | Folder } & Pick<Props, 'isCard' | 'onPress' | 'trailing'>;

/** A file or folder of the user's repository. The card of a picture shows the picture itself. */
export function ItemTile({ item, ...tile }: ItemProps) {
  const { catalog, series, url } = isFolder(item) ? { catalog: 'folder' } : item;
  return (
    <ContentTile
      {...tile}
      name={item.alias}
      icon={<ItemIcon catalog={catalog} series={series} />}
      picture={catalog === 'image' ? <CustomNetworkImage url={url} /> : <ItemPicture catalog={catalog} />}
      note={lastChange(item.updatedAt)}
    />
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { minHeight: px(61), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px(18) },
  facts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(12), paddingVertical: px(9) },
  lines: { flex: 1, gap: px(3) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  name: { ...text.bodyText1, flexShrink: 1, color: colors.itemTitleColor },
  faint: { color: colors.faint },
  tag: { position: 'absolute', top: px(6), right: px(6) },
  // With large fonts the date moves to the next line as a whole.
  notes: { flexDirection: 'row', flexWrap: 'wrap' },
  note: { ...text.caption4, color: colors.itemSubTitleColor },
  card: {
    aspectRatio: 1,
    borderWidth: 1,
    borderColor: colors.itemBorderLineColor,
    borderRadius: px(6),
    overflow: 'hidden',
  },
  content: { flex: 1 },
  picture: { flex: 1, overflow: 'hidden', borderBottomWidth: 0.5, borderColor: colors.divider },
  foot: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: px(6), paddingHorizontal: px(8) },
  besideCorner: { paddingRight: 40 },
  caption: { ...text.bodyText2, flex: 1, fontWeight: '500', color: colors.itemTitleColor },
  corner: { position: 'absolute', right: 0, bottom: 0 },
}));
