import { useState } from 'react';
import type { Folder } from '~/core/src/models/content/my_file_list_model';
import type { Id } from '~/core/src/models/model';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { choose } from '~/core/src/ui/dialogs/choice_sheet';
import { Page } from '~/core/src/ui/pages/page';
import { ChangeListOrCardButton, SearchButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { ChoiceBand } from './components/choice_band';
import { useLevels } from './components/use_levels';
import { OwnBin } from './subpage/recycle/own_bin';
import { LibraryFilter, WithdrawnManuscripts } from './subpage/recycle/withdrawn_manuscripts';

const bins = [
  { value: 'my_recycle', label: S.myRecycle },
  { value: 'doc_recycle', label: S.manuscriptRecycle },
];

/** The recycle bin: the user's deleted items, or the manuscripts withdrawn from a library. */
export default function ContentRecyclePage() {
  const [bin, setBin] = useState('my_recycle');
  const [isCard, setCard] = useState(false);
  const levels = useLevels<Folder>(S.recycleBin, useClose());
  const [library, setLibrary] = useState<Id>();
  const isOwn = bin === 'my_recycle';

  async function chooseBin() {
    const chosen = await choose({ choices: bins, chosen: bin });
    if (!chosen) return;
    setBin(chosen);
    levels.restart();
    setLibrary(undefined);
  }
  return (
    <Page title={S.recycleBin} returnTapCallback={levels.back} actions={<SearchButton />}>
      <ChoiceBand name={bins.find(({ value }) => value === bin)?.label ?? null} onPress={chooseBin}>
        {isOwn ? null : <LibraryFilter onChosen={setLibrary} />}
        <ChangeListOrCardButton isCard={isCard} onTap={() => setCard(!isCard)} />
      </ChoiceBand>
      {isOwn ? (
        <OwnBin folder={levels.folder} onFolder={levels.open} isCard={isCard} />
      ) : (
        <WithdrawnManuscripts library={library} isCard={isCard} />
      )}
    </Page>
  );
}
