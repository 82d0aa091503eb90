import { View } from 'react-native';
import { showDialog, useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { CustomAlertWidget } from './custom_alert_widget';
import { Dialog } from './dialog';

/** Asks "否" or "是": false or true, and undefined when the user turns away. */
export const showSureOrCancelDialog = (message: string): Promise<boolean | undefined> =>
  showDialog(<SureOrCancelDialog message={message} />);

/** Asks "取消" or "确定": false or true, and undefined when the user turns away. */
export const showSureOrCancelIosDialog = (message: string, sureTitle = '确定'): Promise<boolean | undefined> =>
  showDialog(
    <CustomAlertWidget
      title={message}
      actions={[
        { text: '取消', answer: false, look: 'outlined' },
        { text: sureTitle, answer: true, look: 'filled' },
      ]}
    />,
  );

function SureOrCancelDialog({ message }: { message: string }) {
  const s = useStyles();
  const close = useClose();
  return (
    <Dialog>
      <View style={s.box}>
        <Text style={s.message}>{message}</Text>
        <View style={s.answers}>
          <Tap style={s.answer} onPress={() => close(false)}>
            <Text style={s.label}>否</Text>
          </Tap>
          <Tap style={s.answer} onPress={() => close(true)}>
            <Text style={s.label}>是</Text>
          </Tap>
        </View>
      </View>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, width, colors, text }) => ({
  box: { width: width - 2 * px(40), borderRadius: px(4), backgroundColor: colors.surface },
  message: {
    ...text.headline2,
    paddingHorizontal: px(24),
    paddingTop: px(20),
    paddingBottom: px(24),
    color: colors.dialogText,
    fontWeight: '500',
  },
  answers: { flexDirection: 'row', justifyContent: 'flex-end', padding: px(8) },
  answer: { minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  label: { ...text.headline3, color: colors.secondaryVariant },
}));
