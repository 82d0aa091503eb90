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
  /** The documents of the list, through which a preview leads. */
  files: EdmFile[];
  pubId: Id;
  /** Where the list looks. */
  parentId: Id;
  isCard?: boolean;
};

/** A category, which opens, or a document with what can be done with it. */
export function LibraryItem({ item, files, pubId, parentId, isCard = false }: Props) {
  if (!isFile(item)) return <CategoryTile item={item} isCard={isCard} onPress={() => openCategory(pubId, item)} />;
  const place = { pubId, categoryId: parentId, isCard };
  return (
    <EdmFileTile
      file={item}
      isCard={isCard}
      trailing={<EdmActionMenuButton fileList={files} index={files.indexOf(item)} {...place} />}
    />
  );
}

export const openCategory = (pubId: Id, { id, alias }: EdmCategory) =>
  Application.push('/content-mEnterPriseDocSubPage', {
    params: { parentId: id ?? 0, pubId, parentName: alias ?? '' },
  });
