import { View } from 'react-native';
import type { CommentListModel } from '~/core/src/models/workbench/comment_list_model';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { CircleCheckbox } from '~/KelvoTeamApp/ui/components/lists/circle_checkbox';
import { Highlighted } from '~/KelvoTeamApp/ui/components/lists/highlighted';

type Props = { comment: CommentListModel; keyword: string; isSelect: boolean; selectClick: () => void };

/** A comment with a mark to select it by. */
export function CommentBatchItem({ comment, keyword, isSelect, selectClick }: Props) {
  const s = useStyles();
  const { title, content, ownerUser } = comment;
  return (
    <>
      <View style={s.item}>
        <CircleCheckbox label={content ?? ''} value={isSelect} onChanged={selectClick} />
        <View style={s.avatar}>
          <CustomNetworkImage url={ownerUser?.avatar} radius={4} placeholder="home/default_avatar.png" />
        </View>
        <View style={s.words}>
          <Highlighted text={title} keyword={keyword} style={s.title} />
          <Highlighted text={content} keyword={keyword} style={s.content} />
        </View>
      </View>
      <DividerWidget />
    </>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  item: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingLeft: px(6),
    paddingRight: px(18),
    paddingVertical: 6,
  },
  avatar: { width: 32, height: 32, marginVertical: 8, marginRight: px(10) },
  words: { flex: 1, gap: px(4), paddingVertical: 12 },
  title: { ...text.bodyText2, fontWeight: '700', color: colors.itemTitleColor },
  content: { ...text.bodyText2, color: colors.itemSubTitleColor },
}));
