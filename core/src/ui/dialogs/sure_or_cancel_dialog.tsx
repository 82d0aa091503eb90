import { showDialog, useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { CustomAlertWidget } from './custom_alert_widget';

/** Asks "否" or "是": false or true, and undefined when the user turns away. */
export const showSureOrCancelDialog = (message: string): Promise<boolean | undefined> =>
  showSureOrCancelIosDialog(message, '是', '否');

/** Asks "取消" or "确定", or in other words. */
export const showSureOrCancelIosDialog = (
  message: string,
  sureTitle = S.confirm,
  cancelTitle = S.cancel,
): Promise<boolean | undefined> =>
  showDialog(<SureOrCancelDialog title={message} answers={[cancelTitle, sureTitle]} />);

function SureOrCancelDialog({ title, answers }: { title: string; answers: string[] }) {
  const close = useClose();
  return (
    <CustomAlertWidget title={title} actions={answers.map((text, at) => ({ text, onPress: () => close(at === 1) }))} />
  );
}
