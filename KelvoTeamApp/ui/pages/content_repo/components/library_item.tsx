import type { EdmCategory } from '~/core/src/models/content/enterprise/edm_categorylist_model';
import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { Id } from '~/core/src/models/model';
import { Application } from '~/KelvoTeamApp/routers/application';
import { type Content, isFile } from '../subpage/enterprise_content/use_contents';
import { EdmActionMenuButton } from './edm_action_menu_button';
import { EdmFileTile } from './edm_file_tile';
import { CategoryTile } from './enterprise_tile';

type Props = {
  item: Content;
  /** All documents of the list, for the gallery. */
  files: EdmFile[];
  pubId: Id;
  /** The category that the list shows. */
  parentId: Id;
  isCard?: boolean;
};

/** A category or document in a list of a release library. */
export function LibraryItem({ item, files, pubId, parentId, isCard }: Props) {
  if (!isFile(item)) return <CategoryTile item={item} isCard={isCard} onPress={() => openCategory(pubId, item)} />;
  const menu = <EdmActionMenuButton file={item} files={files} pubId={pubId} categoryId={parentId} isCard={isCard} />;
  return <EdmFileTile file={item} isCard={isCard} trailing={menu} />;
}

export const openCategory = (pubId: Id, { id, alias }: EdmCategory) =>
  Application.push('/content-mEnterPriseDocSubPage', {
    params: { parentId: id ?? 0, pubId, parentName: alias ?? '' },
  });
