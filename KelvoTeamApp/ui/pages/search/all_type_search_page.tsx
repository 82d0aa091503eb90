import { useEffect, useEffectEvent } from 'react';
import { ScrollView } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { ContactService } from '~/core/src/services/ui/contact_service';
import { SearchService } from '~/core/src/services/ui/search_service';
import { S } from '~/core/src/texts/l10n';
import { useListEnd } from '~/core/src/ui/lists/list_end';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { FailedLine, FailedWidget } from '~/core/src/ui/loading/failed_widget';
import { useReply } from '~/core/src/ui/loading/use_reply';
import { CustomRichText } from '~/KelvoTeamApp/ui/components/custom_rich_text';
import { type HitKind, HitSections } from './components/hit_sections';
import { GlobalSearchResultModel, keepResult } from './config/global_search_result_model';
import { contactsNamed } from './contact_search_page';

type Props = { word: string; onMore: (kind: HitKind) => void };

/** What of everything has a word in its name. Colleagues are looked through on the phone, the rest on the platform. */
export function AllTypeSearchPage({ word, onMore }: Props) {
  const everybody = useReply(ContactService.contactAzList);
  const others = useReply(SearchService.searchWhole, { q: word, limit: 10 });
  // Colleagues stand first: what came before them would move under the finger.
  const whole = everybody && others;
  const result = GlobalSearchResultModel.of({
    contacts: contactsNamed(word, everybody?.data ?? []),
    medias: whole?.data?.medias ?? null,
    approvals: whole?.data?.approvals ?? null,
    subscribe: whole?.data?.subscribe ?? null,
  });
  const { contacts, subscribe, approvals, content } = result;
  const hasHits = [contacts?.data, subscribe?.data, approvals?.data, content].some((hits) => hits && hits.length > 0);
  const isDone = everybody?.ok === true && whole?.ok === true;
  const failed = [everybody, whole].filter((reply) => reply?.ok === false);
  const Failure = hasHits ? FailedLine : FailedWidget;

  const finish = useEffectEvent(() => {
    if (hasHits) keepResult(result);
    else customTextSnackBar(S.noSearchEntry);
  });
  useEffect(() => {
    if (isDone) finish();
  }, [isDone]);

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={useListEnd()}>
      <HitSections result={result} onMore={onMore} />
      {whole ? null : <EmptyWidget isLoading />}
      {whole && failed.length > 0 ? (
        <Failure
          text={whole.ok ? `${S.contacts}加载失败` : '加载失败'}
          onRetry={() => {
            for (const reply of failed) reply?.again();
          }}
        />
      ) : null}
      {isDone && !hasHits ? (
        <EmptyWidget text={<CustomRichText prefix={S.noAbout} keyword={word} suffix={S.deContent} />} />
      ) : null}
    </ScrollView>
  );
}
