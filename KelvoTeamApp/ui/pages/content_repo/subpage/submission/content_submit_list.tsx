import { useState } from 'react';
import type { Id } from '~/core/src/models/model';
import { KvyToast } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { Page } from '~/core/src/ui/pages/page';
import { Application } from '~/KelvoTeamApp/routers/application';
import { BarWordButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { LibraryTree } from './library_tree';

/**
 * Chooses any number of libraries and categories, then opens the publish settings. What is ticked isn't passed on: the platform
 * has no parameter for it.
 */
export default function ContentSubmitList() {
  const [ticked, setTicked] = useState<Id[]>([]);
  const submit = () => (ticked.length === 0 ? KvyToast.buildToast(S.firstChoose) : Application.push('/approval-write'));
  return (
    <Page
      title={S.publishShort}
      returnTitle={S.back}
      actions={<BarWordButton text={`${S.submitShort}(${ticked.length})`} onTap={submit} />}
    >
      <LibraryTree
        ticked={ticked}
        onTick={(id) => setTicked(ticked.includes(id) ? ticked.filter((one) => one !== id) : [...ticked, id])}
      />
    </Page>
  );
}
