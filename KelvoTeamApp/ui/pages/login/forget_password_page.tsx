import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { S } from '~/core/src/generated/l10n';
import { customTextSnackBar } from '~/core/src/ui/overlay';
import { useOnce } from '~/core/src/ui/use_once';
import { Application } from '~/KelvoTeamApp/routers/application';
import { TextField } from '~/KelvoTeamApp/ui/components/text_field';
import { codeFault, isRightCode, phoneFault } from './credentials';
import { LoginButton, LoginFrame } from './login_frame';
import { SmsCodeField } from './sms_code_field';
import { useSmsCode } from './use_sms_code';

/** Who has forgotten the password proves with an SMS code to hold the account's phone. */
export default function ForgetPasswordPage() {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const codeField = useRef<TextInput>(null);
  const sms = useSmsCode('1', S.verificationCode);

  function sendVerification() {
    const isShort = phone.trim() && phone.length < 11;
    const fault = isShort ? '手机号长度小于11位' : phoneFault(phone.trim() && phone);
    return fault ? customTextSnackBar(fault) : sms.send(phone);
  }

  const next = useOnce(async () => {
    Keyboard.dismiss();
    const fault = phoneFault(phone) ?? codeFault(code);
    if (fault) return customTextSnackBar(fault);
    if (await isRightCode(phone, code))
      await Application.push('/reset-password', { params: { tel: phone, verify_code: code } });
  });

  return (
    <LoginFrame title={S.forgetPassword}>
      <TextField
        kind="phone"
        placeholder={S.inputPhone}
        maxLength={11}
        value={phone}
        onChangeText={setPhone}
        enterKeyHint="next"
        submitBehavior="submit"
        onSubmitEditing={() => codeField.current?.focus()}
      />
      <SmsCodeField
        ref={codeField}
        value={code}
        onChangeText={setCode}
        onSubmit={next}
        sms={sms}
        onSend={sendVerification}
      />
      <LoginButton text={S.next} onPressed={next} />
    </LoginFrame>
  );
}
