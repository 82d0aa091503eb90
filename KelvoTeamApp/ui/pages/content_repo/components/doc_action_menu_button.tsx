import type { Data } from '~/core/src/models/content/my_file_list_model';
import { seriesOf } from '~/core/src/models/content/series';
import { writeJson } from '~/core/src/models/json';
import { customTextSnackBar, EasyLoadingInit } from '~/core/src/router/overlay';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { MyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { Application } from '~/KelvoTeamApp/routers/application';
import { canPreview, ItemIcon } from '~/KelvoTeamApp/ui/components/pictures/content_icons';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { copyItem, deleteItem, favouriteAction, renameItem } from './change_item';
import { ActionSheet, MoreButton } from './more_button';

type Props = {
  file: Data;
  /** All files of the list, for the gallery. */
  files: Data[];
  /** In the lists of recent files and of favourites, files can't be moved, renamed, copied or deleted. */
  isLatest: boolean;
  isCard?: boolean;
};

/** The actions for a file of the user's repository. */
export const DocActionMenuButton = ({ file, files, isLatest, isCard }: Props) => (
  <MoreButton
    name={file.alias}
    isCard={isCard}
    onOpen={() => MyContentDataProvider.addDatas(files, files.indexOf(file))}
    sheet={<FileSheet file={file} isLatest={isLatest} />}
  />
);

function FileSheet({ file, isLatest }: Pick<Props, 'file' | 'isLatest'>) {
  const isManuscript = file.catalog === 'doc';
  return (
    <ActionSheet
      name={file.alias}
      icon={<ItemIcon {...file} />}
      actions={[
        isManuscript && { icon: 'edit', label: S.edit, run: () => edit(file) },
        canPreview(file) && {
          icon: 'preview',
          label: S.preview,
          run: () => Application.push('/content-contentGalleryPage'),
        },
        isManuscript && {
          icon: 'submit',
          label: S.submitTo,
          run: () => Application.push('/asset-releaseLibSelectorPage', { params: { listData: [file] } }),
        },
        favouriteAction(file),
        !isLatest && {
          icon: 'move',
          label: S.move,
          run: () => Application.push('/content-move-folderList', { params: { itemType: 'file' } }),
        },
        !isLatest && { icon: 'rename', label: S.rename, run: () => renameItem(file, S.fileRename) },
        { icon: 'details', label: S.checkDetail, run: () => Application.push('/content-detail') },
        !isLatest && { icon: 'copy', label: S.creatACopy, run: () => copyItem(file) },
        !isLatest && {
          icon: 'delete',
          label: S.delete,
          run: () => deleteItem(file, `${S.isDeleteFile}\n${file.alias ?? ''}`),
        },
      ]}
    />
  );
}

/** Opens a manuscript in the editor for its series. An editor with media loads the text itself, others get it from here. */
async function edit({ series, hashid }: Data): Promise<unknown> {
  const { page, hasMedia } = seriesOf(series);
  if (!page || page === '/doc-link') return Application.push(page ?? '/doc-news');
  if (hasMedia) return Application.push(page, { params: { hashid: hashid ?? undefined } });

  const isStillHere = Application.here();
  const reply = await EasyLoadingInit.during(MyContentService.previewDocData({ hashid }, { live: true }));
  if (!reply.ok) {
    if (reply.isMissing) EventBusUtil.fire('refreshDeleteList');
    return customTextSnackBar(reply.isMissing ? S.requestedNoExist : S.operateFailed);
  }
  if (!isStillHere()) return;
  const docInfo = writeJson(reply.data.toJson());
  return Application.push(page, { params: { docInfo } });
}
