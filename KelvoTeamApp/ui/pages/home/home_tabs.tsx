import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { S } from '~/core/src/generated/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { EmptyWidget } from '~/core/src/ui/empty_widget';
import { FaIconWidget, type IconName } from '~/core/src/ui/icon';
import { InView } from '~/core/src/ui/in_view';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { FailedPage, PageBoundary } from '~/KelvoTeamApp/ui/components/page_boundary';

// biome-ignore lint/suspicious/noExplicitAny: each tab's page has props of its own.
type Page = ComponentType<any>;
type Tab = {
  name: 'subscription' | 'approval' | 'contentRepository' | 'apply' | 'addressBook';
  icon: IconName;
  load: () => Promise<{ default: Page }>;
};

const nothing = async () => ({ default: EmptyWidget });

export const SUBSCRIPTION = 0;
export const APPROVAL = 1;
export const CONTENT = 2;
export const tabs: Tab[] = [
  { name: 'subscription', icon: 'subscriptions', load: nothing },
  { name: 'approval', icon: 'verified', load: () => import('~/KelvoTeamApp/ui/pages/approval/approval_page') },
  { name: 'contentRepository', icon: 'description', load: nothing },
  { name: 'apply', icon: 'dashboard', load: nothing },
  { name: 'addressBook', icon: 'contacts', load: nothing },
];

type PageProps = { load: Tab['load']; isShown: boolean; props?: object; onReady?: () => void };

/** A tab's page: loaded when it is first shown, kept as it is from then on. */
export function TabPage({ load, isShown, props, onReady }: PageProps) {
  const s = useStyles();
  const [Page, setPage] = useState<Page>();
  const [isMissing, setMissing] = useState(false);
  useEffect(() => {
    if (!isShown || isMissing) return;
    load().then(
      (module) => setPage(() => module.default),
      () => setMissing(true),
    );
  }, [isShown, isMissing, load]);
  const ready = useEffectEvent(() => onReady?.());
  useEffect(() => {
    if (Page) ready();
  }, [Page]);
  return (
    <View aria-hidden={!isShown} pointerEvents={isShown ? 'auto' : 'none'} style={[s.page, !isShown && s.hidden]}>
      <InView value={isShown}>
        <PageBoundary>
          {Page ? <Page {...props} /> : isMissing && <FailedPage onRetry={() => setMissing(false)} />}
        </PageBoundary>
      </InView>
    </View>
  );
}

type BarProps = { current: number; onTap: (index: number) => void; unread: number };

/** The five tabs at the bottom; the first tells how many notices wait to be read. */
export function BottomNavigationBar({ current, onTap, unread }: BarProps) {
  const s = useStyles();
  const { px, colors } = useLook();
  const { bottom } = useSafeAreaInsets();
  return (
    <View role="tablist" style={[s.bar, { paddingBottom: bottom }]}>
      {tabs.map(({ name, icon }, index) => {
        const isCurrent = index === current;
        const color = isCurrent ? colors.secondaryVariant : '#969799';
        const waiting = index === SUBSCRIPTION && unread > 0;
        const label = waiting ? `${S[name]}，${unread}条未读` : S[name];
        return (
          <Tap
            key={name}
            role="tab"
            label={label}
            aria-selected={isCurrent}
            style={s.item}
            onPress={() => onTap(index)}
          >
            <View>
              <FaIconWidget icon={icon} size={px(22)} color={color} />
              {waiting ? (
                <View style={s.badge}>
                  <Text style={s.unread}>{unread}</Text>
                </View>
              ) : null}
            </View>
            <Text numberOfLines={1} style={[s.label, { color }]}>
              {S[name]}
            </Text>
          </Tap>
        );
      })}
    </View>
  );
}

/** Keeps the keyboard's focus out, too; phones know no such style. */
const unseen = Platform.OS === 'web' && ({ visibility: 'hidden' } as object);

const useStyles = makeStyles(({ px, colors }) => ({
  page: StyleSheet.absoluteFill,
  // Not display: none, in which lists forget how far they were scrolled.
  hidden: { opacity: 0, ...unseen },
  bar: {
    flexDirection: 'row',
    borderTopWidth: 0.5,
    borderColor: colors.itemBorderLineColor,
    backgroundColor: colors.bar,
  },
  item: { flex: 1, height: 56, alignItems: 'center', justifyContent: 'center', gap: 4 },
  label: { fontSize: px(11) },
  badge: {
    position: 'absolute',
    left: px(14),
    top: -px(5),
    minWidth: px(15),
    height: px(15),
    paddingHorizontal: px(4),
    borderRadius: px(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F44336',
  },
  unread: { fontSize: 8, lineHeight: 10, color: '#FFFFFF' },
}));
