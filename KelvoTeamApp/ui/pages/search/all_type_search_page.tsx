import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { ContactService } from '~/core/src/services/ui/contact_service';
import { SearchService } from '~/core/src/services/ui/search_service';
import { S } from '~/core/src/texts/l10n';
import { useListEnd } from '~/core/src/ui/lists/list_end';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { FailedLine, FailedWidget } from '~/core/src/ui/loading/failed_widget';
import { PageLoadingSign } from '~/core/src/ui/loading/loading_sign';
import { type Answer, useReply } from '~/core/src/ui/loading/use_reply';
import { Text } from '~/core/src/ui/text';
import { CustomRichText } from '~/KelvoTeamApp/ui/components/custom_rich_text';
import { type HitKind, HitSections } from './components/hit_sections';
import { GlobalSearchResultModel, keepResult } from './config/global_search_result_model';
import { contactsNamed } from './contact_search_page';

type Props = { word: string; onMore: (kind: HitKind) => void };

/** The results of all kinds for a word. Contacts are searched on the phone, the rest by the platform. */
export function AllTypeSearchPage({ word, onMore }: Props) {
  const everybody = useReply(ContactService.contactAzList);
  const others = useReply(SearchService.searchWhole, { q: word, limit: 10 });
  const result = GlobalSearchResultModel.of(contactsNamed(word, everybody?.data ?? []), others?.data);
  const { contacts, subscribe, approvals, content } = result;
  const hasHits = [contacts?.data, subscribe?.data, approvals?.data, content].some((hits) => hits && hits.length > 0);
  const isDone = everybody?.ok === true && others?.ok === true;
  const Failure = hasHits ? FailedLine : FailedWidget;
  // Contacts are the first section. If they load last, `NoContacts` keeps their place, so that no other row moves.
  const [keepsPlace, keepPlace] = useState(false);
  if (others?.ok && !everybody?.ok && !keepsPlace) keepPlace(true);

  const finish = useEffectEvent(() => {
    if (hasHits) keepResult(result);
    else customTextSnackBar(S.noSearchEntry);
  });
  useEffect(() => {
    if (isDone) finish();
  }, [isDone]);

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={useListEnd()}>
      <HitSections
        result={result}
        onMore={onMore}
        insteadOfContacts={keepsPlace && (hasHits || !isDone) ? <NoContacts reply={everybody} /> : null}
      />
      {others ? null : <EmptyWidget isLoading />}
      {others?.ok === false ? (
        <Failure
          onRetry={() => {
            others.again();
            if (!everybody?.ok) everybody?.again();
          }}
        />
      ) : null}
      {isDone && !hasHits ? (
        <EmptyWidget text={<CustomRichText prefix={S.noAbout} keyword={word} suffix={S.deContent} />} />
      ) : null}
    </ScrollView>
  );
}

/** Shown in place of the contacts while they load, if that fails, and if none is found. */
function NoContacts({ reply }: { reply: Answer<unknown> | undefined }) {
  if (!reply) return <PageLoadingSign />;
  if (!reply.ok) return <FailedLine text={`${S.contacts}加载失败`} onRetry={reply.again} />;
  return <Text>{S.notAvailable}</Text>;
}
