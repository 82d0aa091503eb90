import type { DocTrash } from '~/core/src/models/content/doc_trash_list_model';
import type { Id } from '~/core/src/models/model';
import { customTextSnackBar, EasyLoadingInit } from '~/core/src/router/overlay';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { choose } from '~/core/src/ui/dialogs/choice_sheet';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { inPagesOf } from '~/core/src/ui/lists/read_pages';
import { sayRefused, usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { NoAnswer } from '~/core/src/ui/loading/no_answer';
import { useReply } from '~/core/src/ui/loading/use_reply';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Application } from '~/KelvoTeamApp/routers/application';
import { BarIconButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { ItemPicture } from '~/KelvoTeamApp/ui/components/pictures/content_icons';
import { ContentTile, lastChange } from '../../components/content_tile';
import { useChanges } from '../../components/use_changes';

type Props = { library: Id | undefined; isCard: boolean };

/** The manuscripts that were withdrawn from the chosen library, or from the first one. */
export function WithdrawnManuscripts({ library, isCard }: Props) {
  const libraries = useReply(EnterPriseContentService.enterPriseList, { type: 'pub' });
  const rid = library ?? libraries?.data?.[0]?.id;
  return rid == null ? <NoAnswer reply={libraries} /> : <Manuscripts rid={rid} isCard={isCard} />;
}

function Manuscripts({ rid, isCard }: { rid: Id; isCard: boolean }) {
  const { colors } = useLook();
  const list = usePagedList({
    load: MyContentService.docTrashList,
    query: { rid },
    next: inPagesOf(30),
    rows: ({ data }) => data,
    keyOf: ({ id }) => `${id}`,
    onRefused: sayRefused,
  });
  useChanges(list);
  return (
    <PagedList list={list} columns={isCard ? 2 : 1}>
      {(manuscript) => (
        <ContentTile
          isCard={isCard}
          name={manuscript.alias}
          icon={<FaIconWidget icon="manuscript" size={20} color={colors.secondaryVariant} />}
          picture={<ItemPicture catalog="doc" />}
          note={lastChange(manuscript.updatedAt)}
          onPress={isCard ? undefined : () => show(manuscript)}
        />
      )}
    </PagedList>
  );
}

const show = (manuscript: DocTrash) =>
  Application.push('/content-contentPreviewPage', { params: { data: manuscript.toData() } });

/** Lets the user choose another library: first the kind, then the library. */
export function LibraryFilter({ onChosen }: { onChosen: (id: Id) => void }) {
  async function chooseLibrary() {
    const kinds = [
      { value: 'pub', label: S.releaseLibrary },
      { value: 'mp', label: S.mtLibrary },
    ];
    const type = await choose({ choices: kinds, chosen: undefined });
    if (!type) return;
    const isStillHere = Application.here();
    const { ok, message, data } = await EasyLoadingInit.during(EnterPriseContentService.enterPriseList({ type }));
    if (!ok) return customTextSnackBar(message || S.operateFailed);
    if (data.length === 0 || !isStillHere()) return;
    const choices = data.map(({ id, alias }) => ({ value: id, label: alias ?? '' }));
    const id = await choose({ choices, chosen: undefined });
    if (id != null) onChosen(id);
  }
  return <BarIconButton icon="filter" size={16} label="选择库" onTap={() => void chooseLibrary()} />;
}
