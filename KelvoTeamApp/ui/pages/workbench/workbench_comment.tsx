import { Image } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { Page } from '~/core/src/ui/pages/page';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Application } from '~/KelvoTeamApp/routers/application';
import { CommentTabs } from './components/comment_tabs';
import { type CommentQuery, useComments } from './components/comments';
import { WorkBenchCommentItem } from './components/workbench_comment_item';

/** The comments of readers. The button beside the search field opens the page that passes or shields them. */
export default function WorkbenchCommentPage() {
  return (
    <Page title={S.commentsManage}>
      <CommentTabs action={<EditButton />}>{(query) => <Comments {...query} />}</CommentTabs>
    </Page>
  );
}

function EditButton() {
  const s = useStyles();
  const edit = () => Application.push('/workbench-batch', { params: { repo_id: 0 }, transition: 'right' });
  return (
    <Tap label="批量处理" style={s.edit} onPress={edit}>
      <Image source={img('workbench/comment_manage_edit_icon.png')} style={s.sign} />
    </Tap>
  );
}

function Comments(query: CommentQuery) {
  const { list, marked: unfolded } = useComments(query);
  return (
    <PagedList list={list} endText="">
      {(comment) => (
        <WorkBenchCommentItem
          comment={comment}
          keyword={query.keyword}
          isOpen={unfolded.has(comment)}
          onToggle={() => unfolded.toggle(comment)}
        />
      )}
    </PagedList>
  );
}

const useStyles = makeStyles(({ px }) => ({
  edit: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: px(-11) },
  sign: { width: 22, height: 22 },
}));
