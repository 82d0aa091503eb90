import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog } from '~/core/src/ui/dialog';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { CustomAlertWidget } from './custom_alert_widget';

/** Asks "否" or "是": false or true, and undefined when the user turns away. */
export const showSureOrCancelDialog = (message: string): Promise<boolean | undefined> =>
  Application.show(<SureOrCancelDialog message={message} />);

/** Asks "取消" or "确定": false or true, and undefined when the user turns away. */
export const showSureOrCancelIosDialog = (message: string, sureTitle = '确定'): Promise<boolean | undefined> =>
  Application.show(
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
  return (
    <Dialog>
      <View style={s.box}>
        <Text style={s.message}>{message}</Text>
        <View style={s.answers}>
          <Tap style={s.answer} onPress={() => Application.pop(false)}>
            <Text style={s.label}>否</Text>
          </Tap>
          <Tap style={s.answer} onPress={() => Application.pop(true)}>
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
  answer: { minWidth: 64, height: 44, alignItems: 'center', justifyContent: 'center' },
  label: { ...text.headline3, color: colors.secondaryVariant },
}));
