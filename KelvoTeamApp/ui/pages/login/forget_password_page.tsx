import { S } from '~/core/src/texts/l10n';
import { useOnce } from '~/core/src/util/one_at_a_time';
import { Application } from '~/KelvoTeamApp/routers/application';
import { phoneFault } from '~/KelvoTeamApp/ui/components/account/credentials';
import { SmsCodeFields } from '~/KelvoTeamApp/ui/components/account/sms_code_fields';
import { useSmsCode } from '~/KelvoTeamApp/ui/components/account/use_sms_code';
import { LoginButton, LoginFrame } from './login_frame';

/** For a forgotten password: an SMS code confirms the account's phone number, then the user chooses a new password. */
export default function ForgetPasswordPage() {
  const sms = useSmsCode('1', S.verificationCode);
  const { phone, code } = sms;

  function sendVerification() {
    const isShort = phone && phone.length < 11;
    return sms.sendVerification(isShort ? '手机号长度小于11位' : phoneFault(phone));
  }

  const next = useOnce(async () => {
    if (await sms.isConfirmed(phoneFault(phone)))
      await Application.push('/reset-password', { params: { tel: phone, verify_code: code } });
  });

  return (
    <LoginFrame title={S.forgetPassword}>
      <SmsCodeFields sms={sms} onSend={sendVerification} onSubmit={next} phoneLength={11} />
      <LoginButton text={S.next} onPressed={next} />
    </LoginFrame>
  );
}
