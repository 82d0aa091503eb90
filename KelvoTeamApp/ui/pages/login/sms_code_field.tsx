import type { Ref } from 'react';
import { type TextInput, View } from 'react-native';
import { S } from '~/core/src/generated/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { TextField } from '~/KelvoTeamApp/ui/components/text_field';
import type { useSmsCode } from './use_sms_code';

type Props = {
  ref?: Ref<TextInput>;
  value: string;
  onChangeText: (text: string) => void;
  /** What "go" on the keyboard does. */
  onSubmit: () => void;
  sms: ReturnType<typeof useSmsCode>;
  /** Asks for a code, or says why it can't. */
  onSend: () => unknown;
};

/** Where an SMS code is typed, with the control that has one sent. */
export function SmsCodeField({ onSubmit, sms, onSend, ...field }: Props) {
  const s = useStyles();
  return (
    <TextField
      {...field}
      kind="code"
      placeholder={S.inputVerification}
      enterKeyHint="go"
      onSubmitEditing={onSubmit}
      trailing={
        <Tap onPress={sms.isWaiting ? undefined : onSend} style={s.send}>
          <View style={s.line} />
          <Text style={[s.label, sms.isWaiting && s.waiting]}>{sms.label}</Text>
        </Tap>
      }
    />
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  send: { alignSelf: 'stretch', minWidth: px(96), flexDirection: 'row', alignItems: 'center' },
  line: { width: 1, height: px(18), backgroundColor: colors.itemBorderLineColor },
  label: { ...text.headline3, flex: 1, textAlign: 'right', color: colors.secondaryVariant },
  waiting: { color: colors.itemContentColor },
}));
