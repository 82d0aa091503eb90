import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { AppModel } from '~/core/src/models/workbench/app_list_model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { WorkAppAvatar } from '~/core/src/ui/pictures/avatars';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

/** Tiles in rows of four. */
export function AppGrid({ title, children }: { title?: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.section}>
      {title ? (
        <Text role="heading" style={s.title}>
          {title}
        </Text>
      ) : null}
      <View style={s.grid}>{children}</View>
    </View>
  );
}

export function AppTile({ app, onPress }: { app: AppModel; onPress: () => unknown }) {
  const count = (app.showBadgeNumber && app.badgeNumber) || 0;
  return (
    <Tile name={app.name ?? ''} count={count} onPress={onPress}>
      <WorkAppAvatar app={app} size={44} />
    </Tile>
  );
}

/** Opens the page that chooses the tiles before this one. */
export function AddTile({ onPress }: { onPress: () => unknown }) {
  const s = useStyles();
  return (
    <Tile name={S.addOftenUse} onPress={onPress}>
      <View style={s.ring}>
        <FaIconWidget icon="plus" size={18} color={s.plus.color} />
      </View>
    </Tile>
  );
}

type TileProps = { name: string; count?: number; onPress: () => unknown; children: ReactNode };

function Tile({ name, count = 0, onPress, children }: TileProps) {
  const s = useStyles();
  return (
    <Tap style={s.tile} label={count ? `${name}，${count}` : name} onPress={onPress}>
      {children}
      {count ? (
        <View style={s.badge}>
          <Text allowFontScaling={false} style={s.count}>
            {shortCount(count)}
          </Text>
        </View>
      ) : null}
      <Text numberOfLines={2} style={s.name}>
        {name}
      </Text>
    </Tap>
  );
}

const shortCount = (count: number) =>
  count < 10_000 ? `${count}` : `${(count / 10_000).toFixed(1).replace(/\.0$/, '')}万`;

const useStyles = makeStyles(({ px, colors, text }) => ({
  section: { paddingTop: px(14) },
  title: { ...text.headline2, fontWeight: '600', paddingHorizontal: px(10), color: colors.itemTitleColor },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '25%', minHeight: px(90), alignItems: 'center', gap: px(8), paddingTop: px(12), paddingBottom: px(6) },
  name: { ...text.caption4, textAlign: 'center', color: colors.itemTitleColor },
  ring: {
    width: px(44),
    height: px(44),
    borderRadius: px(22),
    borderWidth: 1,
    borderStyle: 'dotted',
    borderColor: colors.itemSubTitleColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  plus: { color: colors.itemSubTitleColor },
  badge: {
    position: 'absolute',
    top: px(8),
    left: '50%',
    minWidth: px(16),
    marginLeft: px(9),
    paddingHorizontal: px(4),
    paddingVertical: px(2),
    borderRadius: 100,
    alignItems: 'center',
    backgroundColor: colors.badge,
  },
  count: { fontSize: px(11), lineHeight: px(12), fontWeight: '500', color: colors.onFilled },
}));
