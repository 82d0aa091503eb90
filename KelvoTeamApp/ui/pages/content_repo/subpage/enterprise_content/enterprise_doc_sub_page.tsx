import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import type { EdmCategory } from '~/core/src/models/content/enterprise/edm_categorylist_model';
import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { Id } from '~/core/src/models/model';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FailedLine } from '~/core/src/ui/failed_widget';
import { Page } from '~/core/src/ui/page';
import { PagedList } from '~/core/src/ui/paged_list';
import { inPagesOf } from '~/core/src/ui/read_pages';
import { type PagedRows, usePagedList } from '~/core/src/ui/use_paged_list';
import { useMyContentListShowMode } from '~/KelvoTeamApp/provider/content_repo/my_content_list_show_mode';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';
import { SearchButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import { EdmActionMenuButton } from '../../components/edm_action_menu_button';
import { EdmFileTile } from '../../components/edm_file_tile';
import { CategoryTile } from '../../components/enterprise_tile';
import { ListOrCards } from '../../components/list_or_cards';
import { openCategory, useCategories } from './enterprise_doc_manage_page';

/** The documents of a category, page by page. */
export function useDocuments(category: Id, limit: number) {
  const list = usePagedList({
    load: EnterPriseContentService.docFileList,
    query: { id: category, where: 'state__in:14|15|19' },
    next: inPagesOf(limit),
    rows: ({ data }) => data,
    keyOf: ({ id }) => `${id}`,
  });
  useEvent('refreshDeleteList', list.renew);
  return list;
}

/** One category of a release library: the categories in it, and its documents. */
export default function EnterPriseDocSubPage({
  parentId,
  pubId,
  parentName,
}: PageProps<'/content-mEnterPriseDocSubPage'>) {
  const isCard = useMyContentListShowMode(({ modeStatus }) => modeStatus);
  const categories = useCategories(pubId, parentId);
  const list = useDocuments(parentId, 20);
  const search = () => Application.push('/content-mEnterPriseDocSearchPage', { params: { parentId, pubId } });
  return (
    <Page
      title={parentName}
      actions={
        <>
          <ListOrCards />
          <SearchButton onTap={search} />
        </>
      }
    >
      <CategoryList
        categories={categories}
        documents={list}
        isCard={isCard}
        onOpen={(category) => openCategory(pubId, category)}
      >
        {(file, index) => (
          <EdmFileTile
            file={file}
            isCard={isCard}
            trailing={
              <EdmActionMenuButton
                fileList={list.rows}
                index={index}
                pubId={pubId}
                categoryId={parentId}
                isCard={isCard}
              />
            }
          />
        )}
      </CategoryList>
    </Page>
  );
}

type Props = {
  categories: PagedRows<EdmCategory>;
  documents: PagedRows<EdmFile>;
  isCard?: boolean;
  onOpen: (category: EdmCategory) => unknown;
  children: (file: EdmFile, index: number) => ReactElement;
};

/** What lies in a category: first further categories, then documents. */
export function CategoryList({ categories, documents, isCard = false, onOpen, children }: Props) {
  // Documents that came first would move down under the finger.
  const [isSettled, settle] = useState(false);
  if (!isSettled && categories.state !== 'opening') settle(true);
  const isBare = categories.state !== 'failed' && categories.rows.length === 0;
  return (
    <PagedList
      list={isSettled ? documents : { ...documents, rows: [], state: 'opening' }}
      columns={isCard ? 2 : 1}
      endText=""
      header={<Categories list={categories} isCard={isCard} onOpen={onOpen} />}
      empty={isBare ? undefined : <View />}
    >
      {children}
    </PagedList>
  );
}

type CategoriesProps = { list: PagedRows<EdmCategory>; isCard: boolean; onOpen: Props['onOpen'] };

function Categories({ list, isCard, onOpen }: CategoriesProps) {
  const s = useStyles();
  if (list.state === 'failed') return <FailedLine onRetry={list.renew} />;
  return (
    <View style={isCard && s.cards}>
      {list.rows.map((category) => (
        <View key={`${category.id}`} style={isCard && s.card}>
          <CategoryTile item={category} isCard={isCard} onPress={() => onOpen(category)} />
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  cards: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: px(7) },
  card: { width: '50%', paddingTop: px(10), paddingHorizontal: px(5) },
}));
