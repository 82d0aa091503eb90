import { fireEvent, renderAsync, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { ProcessIndex } from '~/core/src/models/approval/approval_detail_status';
import { CommentListModel } from '~/core/src/models/workbench/comment_list_model';
import { S } from '~/core/src/texts/l10n';
import { BeingApprovalPage } from '~/core/src/ui/approval/being_approval_page';
import { decisionAbout } from '~/core/src/ui/approval/decision';
import { Wheel } from '~/core/src/ui/forms/wheel';
import { InAPage } from '~/tests/in_a_page';
import { showPages } from '~/tests/show_pages';
import { spoken } from '~/tests/spoken';
import { SwitchRow } from './components/forms/switch_row';
import { DecisionBar } from './pages/approval/components/approval_home/decision_bar';
import { ToolButton } from './pages/doc/editor/components/tool_button';
import PersonalFontPage from './pages/personal/personal_font';
import { SettingRow } from './pages/personal/setting_row';
import { CommentBatchItem } from './pages/workbench/components/workbench_comment_batch_item';
import { WorkBenchCommentItem } from './pages/workbench/components/workbench_comment_item';

beforeAll(() => S.load('zh'));

const ignore = () => {};
const decision = decisionAbout('w1 1', '江边灯会', async () => true);
const comment = new CommentListModel({ title: '江边灯会', content: '几点开始？' });
const approver = (user_alias: string, status: number) => ({ user_id: user_alias, user_info: { user_alias }, status });
const step = ProcessIndex.fromJson({ users_status: [approver('张敏', 3), approver('李航', 2), approver('陈晨', 1)] });

test.each<[string, ReactElement, string[]]>([
  [
    'a decision',
    <DecisionBar key="" kinds={['doc']} status={null} decision={decision} />,
    ['稿件', '驳回“江边灯会”', '同意“江边灯会”'],
  ],
  [
    'the approvers of a step',
    <BeingApprovalPage key="" processIndex={step} state={1} time={undefined} message={null} isLast />,
    ['审批', '正在审批 (会签)', '已通过 张敏', '已驳回 李航', '正在审批 陈晨'],
  ],
  [
    'a comment',
    <WorkBenchCommentItem key="" comment={comment} keyword="" isOpen={false} onToggle={ignore} />,
    ['江边灯会', '几点开始？', '展开“几点开始？”'],
  ],
  [
    'a ticked comment',
    <CommentBatchItem key="" comment={comment} keyword="" isTicked onToggle={ignore} />,
    ['江边灯会，几点开始？ 已勾选'],
  ],
  [
    'a switch',
    <SwitchRow key="" title="开启评论" note="读者可以评论" value onChange={ignore} />,
    ['读者可以评论', '开启评论'],
  ],
  ['a setting', <SettingRow key="" title="字号" value="标准" onPress={ignore} />, ['字号 标准']],
  ['a button that is on', <ToolButton key="" icon="bold" label="粗体" isActive onPress={ignore} />, ['粗体 已选定']],
  ['a wheel', <Wheel key="" name="时" count={24} index={9} label={String} onChange={ignore} />, ['时 9']],
])('what a screen reader says: %s', async (_, element, texts) => {
  await renderAsync(element, { wrapper: InAPage });
  expect(spoken()).toEqual(texts);
});

test('swipes of a screen reader change the size of letters, which starts at 100%', async () => {
  await showPages({ '/': PersonalFontPage });
  const swipe = (actionName: string) =>
    fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', { nativeEvent: { actionName } });
  const values = ['', 'increment', 'increment', 'decrement'].map((way) => {
    if (way) swipe(way);
    return spoken().at(-1);
  });
  expect(values).toEqual(['字体大小 100%', '字体大小 114%', '字体大小 128%', '字体大小 114%']);
});
