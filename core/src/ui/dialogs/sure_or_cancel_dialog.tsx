import { openDialog, useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { CustomAlertWidget } from './custom_alert_widget';

/** Asks a question with the buttons "否" and "是". Its `answer` is false or true, or undefined if the question was closed. */
export const openQuestion = (message: string, answers = ['否', '是']) =>
  openDialog<boolean>(<SureOrCancelDialog title={message} answers={answers} />);

/** Asks a question with the buttons "否" and "是". Resolves to false or true, or to undefined if the user cancels. */
export const showSureOrCancelDialog = (message: string): Promise<boolean | undefined> => openQuestion(message).answer;

/** The same with the buttons "取消" and "确定", or others. */
export const showSureOrCancelIosDialog = (
  message: string,
  sureTitle = S.confirm,
  cancelTitle = S.cancel,
): Promise<boolean | undefined> => openQuestion(message, [cancelTitle, sureTitle]).answer;

function SureOrCancelDialog({ title, answers }: { title: string; answers: string[] }) {
  const close = useClose<boolean>();
  return (
    <CustomAlertWidget title={title} actions={answers.map((text, at) => ({ text, onPress: () => close(at === 1) }))} />
  );
}
