import { useState } from 'react';
import type { Id } from '~/core/src/models/model';
import { KvyToast } from '~/core/src/router/overlay';
import { useClose } from '~/core/src/router/router';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { S } from '~/core/src/texts/l10n';
import { Page } from '~/core/src/ui/pages/page';
import { sendChange } from '~/core/src/ui/taps/send_change';
import { useAction } from '~/core/src/ui/taps/use_action';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { BarWordButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { LibraryTree } from './library_tree';

/** The ways to put a document into another category: as a copy, as a link to the same document, or by moving it. */
const ways: Record<string, { sent: object; done: string }> = {
  copy: { sent: { is_relate: false }, done: S.retroSuccess },
  relation: { sent: { is_relate: true }, done: S.relevanceSuccess },
  move: { sent: { is_relate: false, is_remove: true }, done: S.moveSuccess },
};

/** Puts the document whose menu was opened last into another category or library. */
export default function EdmReleaseLibList({ type }: PageProps<'/content-edmReleaseLibListPage'>) {
  const [ticked, setTicked] = useState<Id[]>([]);
  const close = useClose();
  const submit = useAction(async () => {
    if (ticked.length === 0) return KvyToast.buildToast(S.firstChoose);
    const file = useMyContentDataProvider.getState().currentEdmFile;
    if (!file) return KvyToast.buildToast(S.falid);
    const way = ways[type];
    const change = { ids: ticked, id: [file.id], category_id: file.categoryId, ...way?.sent };
    const { ok } = await sendChange({
      name: file.alias,
      once: `${type} ${file.id} to ${ticked[0]}`,
      send: () => EnterPriseContentService.edmFileMove(change, { report: S.sentryRetro, reportSilence: true }),
      tell: ({ ok }) => (ok ? way?.done : S.falid),
      say: KvyToast.buildToast,
    });
    if (!ok) return;
    EventBusUtil.fire('refreshDeleteList');
    close();
  });
  return (
    <Page title={S.publishShort} returnTitle={S.back} actions={<BarWordButton text={S.submitShort} onTap={submit} />}>
      <LibraryTree ticked={ticked} onTick={(id) => setTicked(ticked.includes(id) ? [] : [id])} />
    </Page>
  );
}
