import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo, DeviceEventEmitter } from 'react-native';
import { DarkModeProvider } from '~/core/src/theme/look';
import { AlertTextFieldDialog } from '~/core/src/ui/dialogs/alert_textfield_dialog';
import { showSureOrCancelDialog, showSureOrCancelIosDialog } from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
import { Tap } from '~/core/src/ui/taps/tap';
import { wait } from '~/core/src/util/wait';
import { Application } from '~/KelvoTeamApp/routers/application';
import { showPages } from '~/tests/show_pages';
import { ProgressTextDialog } from './progress_text_dialog';

beforeEach(() => showPages({ '/': () => null }));

/** Opens a dialog. Returns a list that receives its answer. */
async function open(show: () => Promise<unknown>) {
  const answers: unknown[] = [];
  await act(async () => void show().then((answer) => answers.push(answer)));
  return answers;
}
const press = (text: string) => userEvent.press(screen.getByText(text));

test.each([
  [() => showSureOrCancelDialog('是否删除文件?'), '否', false],
  [() => showSureOrCancelDialog('是否删除文件?'), '是', true],
  [() => showSureOrCancelIosDialog('请先开启权限', '去开启'), '取消', false],
  [() => showSureOrCancelIosDialog('请先开启权限', '去开启'), '去开启', true],
])('a question closes with its answer (%#)', async (ask, text, answer) => {
  const answers = await open(ask);
  await press(text);
  expect(answers).toEqual([answer]);
  expect(screen.queryByText(text)).toBeNull();
});

test('a refused name stays in its field, also when the appearance changes', async () => {
  const takeName = jest.fn(async (name: string) => name !== '');
  const answers = await open(() =>
    Application.show(<AlertTextFieldDialog title="新建目录" initialText="未命名目录" onConfirm={takeName} />),
  );
  const field = screen.getByLabelText('名称');
  expect(field.props['value']).toBe('未命名目录');
  fireEvent.changeText(field, '');
  await press('确定');
  fireEvent.changeText(field, '图片');
  act(() => DarkModeProvider.changeMode(3));
  await press('确定');
  expect(takeName.mock.calls).toEqual([[''], ['图片']]);
  expect(answers).toEqual(['图片']);
});

test('only the task itself closes its progress dialog', async () => {
  let progress: ReturnType<typeof ProgressTextDialog.show> | undefined;
  await act(async () => {
    progress = ProgressTextDialog.show('上传中 1/2');
  });
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  act(() => progress?.changeText('上传中 2/2'));
  expect(screen.getByText('上传中 2/2')).toBeOnTheScreen();
  await open(() => showSureOrCancelDialog('是否退出APP？'));
  await act(async () => progress?.dismiss());
  expect(screen.queryByText('上传中 2/2')).toBeNull();
  expect(screen.getByText('是否退出APP？')).toBeOnTheScreen();
});

test('a screen reader goes into a dialog that opens, and back to the control that has opened it', async () => {
  await showPages({ '/': () => <Tap label="删除" onPress={() => void showSureOrCancelDialog('是否删除文件?')} /> });
  const tell = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mockClear();
  const told = () => tell.mock.lastCall?.[0] as unknown;
  await userEvent.press(screen.getByLabelText('删除'));
  await act(() => wait(400));
  expect(told()).toMatchObject({ props: { role: 'dialog' } });
  await press('否');
  expect(told()).toMatchObject({ props: { accessibilityLabel: '删除' } });
});
