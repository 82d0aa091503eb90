import { useState } from 'react';
import { type Data, type Folder, isFolder } from '~/core/src/models/content/my_file_list_model';
import { useClose } from '~/core/src/router/router';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { choose } from '~/core/src/ui/dialogs/choice_sheet';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { inPagesOf } from '~/core/src/ui/lists/read_pages';
import { Page } from '~/core/src/ui/pages/page';
import { ChangeListOrCardButton, SearchButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { ChoiceBand } from './components/choice_band';
import { ItemTile } from './components/content_tile';
import { DocActionMenuButton } from './components/doc_action_menu_button';
import { FolderActionMenuButton } from './components/folder_action_menu_button';
import { useLevels } from './components/use_levels';
import { inFolder, useFolderContent } from './subpage/my_content/use_folder_content';

const kinds = [
  { value: '', label: S.all },
  { value: 'catalog:doc', label: S.manuscript },
  { value: 'catalog:image', label: S.picture },
  { value: 'catalog:video', label: S.video },
  { value: 'catalog:audio', label: S.voice },
];

/** The user's favourites. A folder opens within this page. */
export default function ContentCollectPage() {
  const [kind, setKind] = useState('');
  const [isCard, setCard] = useState(false);
  const { folder, name, open, back, restart } = useLevels<Folder>(S.myCollect, useClose());
  const list = useFolderContent(
    folder
      ? inFolder(folder.id)
      : { load: MyContentService.collectList, query: { where: kind }, next: inPagesOf(20), shelf: 'favourites' },
  );

  async function chooseKind() {
    const chosen = await choose({ choices: kinds, chosen: kind });
    if (chosen === undefined) return;
    setKind(chosen);
    restart();
  }
  const files = list.rows.filter((item): item is Data => !isFolder(item));
  return (
    <Page title={name} returnTapCallback={back} actions={<SearchButton />}>
      <ChoiceBand name={kinds.find(({ value }) => value === kind)?.label ?? null} onPress={chooseKind}>
        <ChangeListOrCardButton isCard={isCard} onTap={() => setCard(!isCard)} />
      </ChoiceBand>
      <PagedList list={list} columns={isCard ? 2 : 1} endText={folder && ''}>
        {(item) =>
          isFolder(item) ? (
            <ItemTile
              item={item}
              isCard={isCard}
              onPress={() => open(item)}
              trailing={<FolderActionMenuButton folder={item} isCard={isCard} />}
            />
          ) : (
            <ItemTile
              item={item}
              isCard={isCard}
              trailing={isCard ? undefined : <DocActionMenuButton isLatest file={item} files={files} />}
            />
          )
        }
      </PagedList>
    </Page>
  );
}
