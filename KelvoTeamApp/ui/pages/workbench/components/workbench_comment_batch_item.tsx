import { View } from 'react-native';
import type { CommentListModel } from '~/core/src/models/workbench/comment_list_model';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { TickRow } from '~/core/src/ui/forms/circle_checkbox';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Highlighted } from '~/KelvoTeamApp/ui/components/lists/highlighted';

type Props = { comment: CommentListModel; keyword: string; isTicked: boolean; onToggle: () => void };

/** A comment that can be ticked. */
export function CommentBatchItem({ comment, keyword, isTicked, onToggle }: Props) {
  const s = useStyles();
  const { title, content, ownerUser } = comment;
  return (
    <>
      <TickRow label={`${title ?? ''}，${content ?? ''}`} value={isTicked} onToggle={onToggle}>
        <View style={s.comment}>
          <UserAvatarWidget url={ownerUser?.avatar} size={30} />
          <View style={s.words}>
            <Highlighted text={title} keyword={keyword} style={s.title} />
            <Highlighted text={content} keyword={keyword} style={s.content} />
          </View>
        </View>
      </TickRow>
      <DividerWidget />
    </>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  comment: { flexDirection: 'row', gap: px(10), paddingLeft: px(14), paddingRight: px(18), paddingVertical: px(14) },
  words: { flex: 1, gap: px(4) },
  title: { ...text.bodyText2, fontWeight: '700', color: colors.itemTitleColor },
  content: { ...text.bodyText2, color: colors.itemSubTitleColor },
}));
