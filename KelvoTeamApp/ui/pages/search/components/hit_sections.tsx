import type { ReactElement, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import type { GlobalSearchResultModel } from '../config/global_search_result_model';
import { ApprovalSearchItem, ContactSearchHorizonItem, ContentSearchItem, SubscribeSearchItem } from './hit_rows';

/** The kinds of results. Each has a tab, and a page for the results of the latest search. */
export type HitKind = 'contacts' | 'subscribe' | 'approvals' | 'content';
type Props = {
  result: GlobalSearchResultModel;
  onMore: (kind: HitKind) => unknown;
  /** Shown while there are no contacts, with the same height. */
  insteadOfContacts?: ReactNode;
};

/** The first results of each kind, with a button that shows all. */
export function HitSections({ result, onMore, insteadOfContacts }: Props) {
  const { contacts, subscribe, approvals, content } = result;
  return (
    <>
      <Section
        isStrip
        title={S.contacts}
        hits={contacts?.data}
        instead={insteadOfContacts}
        onMore={() => onMore('contacts')}
      >
        {(hit) => <ContactSearchHorizonItem hit={hit} />}
      </Section>
      <Section title={S.subscription} hits={subscribe?.data} onMore={() => onMore('subscribe')}>
        {(hit) => <SubscribeSearchItem hit={hit} />}
      </Section>
      <Section title={S.approval} hits={approvals?.data} onMore={() => onMore('approvals')}>
        {(hit) => <ApprovalSearchItem hit={hit} />}
      </Section>
      <Section title={S.myContent} hits={content} onMore={() => onMore('content')}>
        {(hit) => <ContentSearchItem hit={hit} />}
      </Section>
    </>
  );
}

type SectionProps<Hit> = {
  title: string;
  hits: Hit[] | null | undefined;
  instead?: ReactNode;
  /** Shows the results in a horizontal list, more of them than in rows. */
  isStrip?: boolean;
  onMore: () => unknown;
  children: (hit: Hit) => ReactElement;
};

function Section<Hit>({ title, hits, instead, isStrip = false, onMore, children }: SectionProps<Hit>) {
  const s = useStyles();
  const hasHits = hits && hits.length > 0;
  if (!hasHits && !instead) return null;
  const room = isStrip ? 10 : 3;
  // biome-ignore lint/suspicious/noArrayIndexKey: the order doesn't change, and the same result may be listed twice.
  const rows = hits?.slice(0, room).map((hit, at) => <View key={at}>{children(hit)}</View>);
  return (
    <View style={s.section}>
      <View style={s.header}>
        <Text role="heading" style={s.title}>
          {title}
        </Text>
        {hits && hits.length > room ? (
          <Tap label={`${S.lookMore}：${title}`} style={s.more} onPress={onMore}>
            <Text style={s.link}>{S.lookMore}</Text>
          </Tap>
        ) : null}
      </View>
      {!hasHits ? (
        <View style={s.instead}>{instead}</View>
      ) : isStrip ? (
        <ScrollView
          horizontal
          nestedScrollEnabled // without it, each swipe would move Android's pager around the list
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={s.strip}
        >
          {rows}
        </ScrollView>
      ) : (
        rows
      )}
    </View>
  );
}

const useStyles = makeStyles(({ px, scale, colors, text }) => ({
  section: { paddingBottom: px(8) },
  header: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px(18),
  },
  title: { ...text.caption4, color: colors.itemSubTitleColor },
  more: { minHeight: 44, justifyContent: 'center' },
  link: { ...text.caption4, color: colors.secondaryVariant },
  strip: { minHeight: px(62) + scale(px(18)), gap: px(6), paddingHorizontal: px(6) },
  instead: { minHeight: px(62) + scale(px(18)), alignItems: 'center', justifyContent: 'center' },
}));
