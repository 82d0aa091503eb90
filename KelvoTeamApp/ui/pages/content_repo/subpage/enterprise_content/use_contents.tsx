import { useState } from 'react';
import { View } from 'react-native';
import type { EdmCategory } from '~/core/src/models/content/enterprise/edm_categorylist_model';
import { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { Id } from '~/core/src/models/model';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { atOnce, inPagesOf } from '~/core/src/ui/lists/read_pages';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { FailedLine } from '~/core/src/ui/loading/failed_widget';
import { useChanges } from '../../components/use_changes';

export type Content = EdmCategory | EdmFile;
export const isFile = (one: Content): one is EdmFile => one instanceof EdmFile;
export const keyOfContent = (one: Content): string => `${isFile(one) ? 'file' : 'category'} ${one.id}`;

/** The categories inside another one; 0 stands for the top of the library. */
export function useCategories(library: Id | null, category: Id) {
  const list = usePagedList({
    load: EnterPriseContentService.docCategoryList,
    query: { id: library, category_id: category },
    next: atOnce,
    rows: (categories) => categories,
    keyOf: ({ id }) => `${id}`,
  });
  useChanges(list);
  return list;
}

type Settings = { limit: number; staysWhole?: boolean };

/** The content of a category: first the categories inside it, then its documents, page by page. */
export function useContents(library: Id, category: Id, { limit, ...settings }: Settings) {
  const categories = useCategories(library, category);
  const documents = usePagedList({
    load: EnterPriseContentService.docFileList,
    query: { id: category, where: 'state__in:14|15|19' },
    next: inPagesOf(limit),
    ...settings,
    rows: ({ data }) => data,
    keyOf: keyOfContent,
  });
  useChanges(documents);

  // Documents loaded before the categories would move down under the user's finger, so they wait.
  const [isSettled, settle] = useState(false);
  if (!isSettled && categories.state !== 'opening') settle(true);
  const rows: Content[] = isSettled ? [...categories.rows, ...documents.rows] : [];
  const isFurther = rows.length > 0 && documents.state === 'opening';
  const isMissing = categories.state === 'failed';
  return {
    files: documents.rows,
    list: {
      ...documents,
      rows,
      keyOf: keyOfContent,
      state: isSettled ? (isFurther ? 'loading' : documents.state) : 'opening',
      refresh() {
        categories.renew();
        return documents.refresh();
      },
    },
    /** If the categories can't be loaded, a line above the documents offers another try. */
    header: isMissing ? <FailedLine onRetry={categories.renew} /> : undefined,
    empty: isMissing ? <View /> : undefined,
  } as const;
}
