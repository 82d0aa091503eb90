import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { AboveBar } from '~/core/src/ui/pages/above_bar';
import { Page } from '~/core/src/ui/pages/page';
import { BarWordButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { BatchBar } from './components/batch_bar';
import { CommentTabs } from './components/comment_tabs';
import { type CommentQuery, useComments } from './components/comments';
import { CommentBatchItem } from './components/workbench_comment_batch_item';

/** Passes or shields several comments at once, or mutes their authors. */
export default function WorkBenchCommentBatch() {
  const close = useClose();
  return (
    <Page title={S.commentsManage} actions={<BarWordButton text={S.complete} onTap={() => close()} />}>
      <CommentTabs>{(query) => <SelectableComments {...query} />}</CommentTabs>
    </Page>
  );
}

/** The comments of a tab, with buttons for those that are ticked. */
function SelectableComments(query: CommentQuery) {
  const { list, marked } = useComments({ ...query, staysWhole: true });
  return (
    <AboveBar
      bar={
        <BatchBar
          state={query.state}
          selected={list.rows.filter(marked.has)}
          areAllTicked={list.rows.length > 0 && list.rows.every(marked.has)}
          onTickAll={(isAll) => marked.only(isAll ? list.rows : [])}
        />
      }
    >
      <PagedList list={list} endText="" waitsForEnd>
        {(comment) => (
          <CommentBatchItem
            comment={comment}
            keyword={query.keyword}
            isTicked={marked.has(comment)}
            onToggle={() => marked.toggle(comment)}
          />
        )}
      </PagedList>
    </AboveBar>
  );
}
