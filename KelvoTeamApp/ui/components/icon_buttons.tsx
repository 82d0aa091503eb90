import { Image } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { IN_BARS, useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { type IconName, IconWidget } from '~/core/src/ui/pictures/icon';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';

type OnTap = { onTap: () => unknown };
type Props = {
  icon: IconName;
  label: string;
  size?: number;
  /** The current value, shown before the icon. */
  text?: string | undefined;
  /** Without it the icon is pale and can't be tapped. */
  onTap: (() => unknown) | undefined;
};

/** An icon in the bar of a page. */
export function BarIconButton({ icon, label, size = 18, text, onTap }: Props) {
  const s = useStyles();
  return (
    <Tap label={text ? `${label}，${text}` : label} onPress={onTap} style={[s.sign, !onTap && s.resting]}>
      {text ? <Text style={s.text}>{text}</Text> : null}
      <IconWidget icon={icon} size={size} />
    </Tap>
  );
}

/** The main action of a page, as a word in its bar. */
export function BarWordButton({ text, onTap }: OnTap & { text: string }) {
  const s = useBarStyles();
  return (
    <Tap onPress={onTap} style={s.word}>
      <Text style={s.label}>{text}</Text>
    </Tap>
  );
}

export const AddButton = ({ onTap }: OnTap) => <BarIconButton icon="plus" label={S.create} onTap={onTap} />;

/** Shows the current layout of the lists. A tap changes it. */
export const ChangeListOrCardButton = ({ isCard, onTap }: OnTap & { isCard: boolean }) => (
  <BarIconButton icon={isCard ? 'cards' : 'list'} label={isCard ? '切换为列表' : '切换为卡片'} onTap={onTap} />
);

/** Opens the global search, unless the page has a search of its own. */
export function SearchButton({ isHome = false, onTap }: { isHome?: boolean; onTap?: () => unknown }) {
  const s = useStyles();
  const { colors } = useLook();
  const search = onTap ?? (() => Application.push('/search-GlobalSearchPage'));
  return (
    <Tap label={S.search} onPress={search} style={isHome ? s.homeSearch : s.search}>
      <Image source={img('icons/approval_search.png')} tintColor={colors.barIcon} style={s.glass} />
    </Tap>
  );
}

const useStyles = makeStyles(({ px, text, colors }) => ({
  sign: { height: 44, flexDirection: 'row', alignItems: 'center', gap: px(6), paddingLeft: 22, paddingRight: px(14) },
  resting: { opacity: 0.3 },
  text: { ...text.caption4, color: colors.itemSubTitleColor },
  // Wider than its place in the bar, so that it is easier to tap.
  homeSearch: { height: 44, justifyContent: 'center', paddingHorizontal: 12, marginHorizontal: -10 },
  search: { height: 44, justifyContent: 'center', paddingRight: 20 },
  glass: { width: 20, height: 20 },
}));

const useBarStyles = makeStyles(
  ({ px, colors, text }) => ({
    word: { height: 44, justifyContent: 'center', paddingHorizontal: px(18) },
    label: { ...text.bodyText1, fontWeight: '700', color: colors.secondaryVariant },
  }),
  IN_BARS,
);
