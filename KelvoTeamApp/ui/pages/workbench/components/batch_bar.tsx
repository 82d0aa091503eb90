import { View } from 'react-native';
import type { CommentListModel } from '~/core/src/models/workbench/comment_list_model';
import { KvyToast } from '~/core/src/router/overlay';
import { WorkBenchService } from '~/core/src/services/ui/workbench_service';
import { S } from '~/core/src/texts/l10n';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { choose } from '~/core/src/ui/dialogs/choice_sheet';
import { Tick } from '~/core/src/ui/forms/circle_checkbox';
import { bringUpToDate } from '~/core/src/ui/loading/up_to_date';
import { BottomBar } from '~/core/src/ui/pages/bottom_bar';
import { BackgroundBtn, BorderButton } from '~/core/src/ui/taps/buttons';
import { sendChange } from '~/core/src/ui/taps/send_change';
import { Tap } from '~/core/src/ui/taps/tap';
import { useAction } from '~/core/src/ui/taps/use_action';
import { Text } from '~/core/src/ui/text';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { CommentState } from './comments';

/** Sent in place of a state: the authors of these comments can't write any more. */
const MUTE = 11;
/** The data of the reply if the comments were changed. */
const TAKEN = 'update succ';

const changeOf = (comment: CommentListModel, state: number) => ({
  repository_id: comment.repoId,
  gid: comment.gid,
  media_id: comment.mediaId,
  title: comment.title,
  content: comment.content,
  owner_user_id: comment.ownerUser?.userId ?? null,
  state,
});

async function commentUpdate(selected: CommentListModel[], state: number) {
  const comments = selected.map((comment) => changeOf(comment, state));
  const { ok, data } = await sendChange({
    name: selected.map(({ content }) => content),
    send: () => WorkBenchService.commentUpdate({ comments }),
    tell: ({ data }) => (data === TAKEN ? S.operateSuccess : S.operateFailed),
    say: KvyToast.buildToast,
  });
  if (data === TAKEN) EventBusUtil.fire('workbenchBatch_refreshBatch');
  // Some of them may have been changed. If the reply isn't `ok`, `sendChange` has reloaded the lists.
  else if (ok) bringUpToDate();
}

type Props = {
  /** The state of the comments in the list. */
  state: CommentState;
  selected: CommentListModel[];
  areAllTicked: boolean;
  onTickAll: (isAll: boolean) => void;
};

/** The buttons for the selected comments. */
export function BatchBar({ state, selected, areAllTicked, onTickAll }: Props) {
  const s = useStyles();
  const change = useAction(async (_, next: number) => {
    if (selected.length === 0) return KvyToast.buildToast('选择内容不能为空');
    if (next === state)
      return KvyToast.buildToast(next === CommentState.passed ? '已通过评论无需再次通过' : '已屏蔽评论无需再次屏蔽');
    await commentUpdate(selected, next);
  });
  async function showMore() {
    const next = await choose({ choices: [{ value: MUTE, label: '禁言' }], chosen: undefined });
    if (next !== undefined) change(next);
  }
  return (
    <BottomBar>
      <View style={s.row}>
        <Tap role="checkbox" aria-checked={areAllTicked} style={s.word} onPress={() => onTickAll(!areAllTicked)}>
          <Tick value={areAllTicked} />
          <Text style={s.label}>全选</Text>
        </Tap>
        <Tap style={s.word} onPress={showMore}>
          <Text style={s.label}>{S.more}</Text>
        </Tap>
        <View style={s.decisions}>
          <BorderButton text="屏蔽" width={76} onPressed={() => change(CommentState.shielded)} />
          <BackgroundBtn text={S.pass} width={76} onPressed={() => change(CommentState.passed)} />
        </View>
      </View>
    </BottomBar>
  );
}

const useStyles = makeStyles(
  ({ px, colors, text }) => ({
    row: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
    word: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: px(6), paddingRight: px(8) },
    label: { ...text.bodyText2, color: colors.itemTitleColor },
    decisions: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: px(10) },
  }),
  IN_BARS,
);
