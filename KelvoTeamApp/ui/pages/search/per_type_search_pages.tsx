import type { ReactElement } from 'react';
import { keyOfItem } from '~/core/src/models/content/my_file_list_model';
import { SearchService } from '~/core/src/services/ui/search_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { inPagesOf } from '~/core/src/ui/lists/read_pages';
import { type PagedRows, usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Text } from '~/core/src/ui/text';
import { CustomRichText } from '~/KelvoTeamApp/ui/components/custom_rich_text';
import { ApprovalSearchItem, ContentSearchItem, SubscribeSearchItem } from './components/hit_rows';

type Props = { word: string };

export function SubscribeSearchPage({ word }: Props) {
  const list = usePagedList({
    load: SearchService.searchSubscribe,
    query: { q: word },
    rows: (hits) => hits,
    keyOf: ({ id }) => `${id}`,
  });
  return (
    <HitList title={S.subscription} word={word} list={list}>
      {(hit) => <SubscribeSearchItem hit={hit} />}
    </HitList>
  );
}

export function ApprovalSearchPage({ word }: Props) {
  const list = usePagedList({
    load: SearchService.searchApproval,
    query: { q: word },
    rows: ({ data }) => data,
    keyOf: ({ workflowId }) => workflowId ?? '',
  });
  return (
    <HitList title={S.approval} word={word} list={list}>
      {(hit) => <ApprovalSearchItem hit={hit} />}
    </HitList>
  );
}

export function MyContentSearchPage({ word }: Props) {
  const list = usePagedList({
    load: SearchService.searchMyContent,
    query: { q: word },
    next: inPagesOf(20),
    // The first result is the user's own repository.
    rows: ([own]) => [...(own?.directory?.data ?? []), ...(own?.media?.data ?? [])],
    keyOf: keyOfItem,
  });
  return (
    <HitList title={S.myContent} word={word} list={list}>
      {(hit) => <ContentSearchItem hit={hit} />}
    </HitList>
  );
}

type ListProps<Hit> = Props & { title: string; list: PagedRows<Hit>; children: (hit: Hit) => ReactElement };

/** The results of one kind. */
export function HitList<Hit>({ title, word, list, children }: ListProps<Hit>) {
  const s = useStyles();
  return (
    <PagedList
      list={list}
      endText=""
      header={<Text style={s.title}>{title}</Text>}
      empty={<EmptyWidget text={<CustomRichText prefix={S.notFoundAbout} keyword={word} suffix={S.deContent} />} />}
    >
      {children}
    </PagedList>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  title: { ...text.caption4, paddingHorizontal: px(18), paddingVertical: px(12), color: colors.itemSubTitleColor },
}));
