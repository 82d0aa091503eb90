import { Global } from '~/core/src/configuration/global';
import { S } from '~/core/src/texts/l10n';
import { useOnce } from '~/core/src/util/one_at_a_time';
import { Application } from '~/KelvoTeamApp/routers/application';
import { phoneFault } from '~/KelvoTeamApp/ui/components/account/credentials';
import { SmsCodeFields } from '~/KelvoTeamApp/ui/components/account/sms_code_fields';
import { useSmsCode } from '~/KelvoTeamApp/ui/components/account/use_sms_code';
import { EditPage } from './edit_page';

/** An SMS code confirms the account's phone number before the user chooses a new password. */
export default function VerifyPhonePage() {
  const sms = useSmsCode('1', S.getVerification);
  const { phone, code } = sms;

  function fault() {
    const { tel } = Global.account;
    if (!tel) return S.firstBindingPhone;
    return phoneFault(phone) ?? (phone === tel ? undefined : S.phoneNoSameBindingPhone);
  }

  const judgeInput = useOnce(async () => {
    const params = { tel: phone, verify_code: code };
    if (await sms.isConfirmed(fault()))
      await Application.push('/personalInfo-setNewPw', { params, transition: 'right' });
  });

  return (
    <EditPage title={S.verifyPhoneNumber} action={S.next} onAction={judgeInput}>
      <SmsCodeFields sms={sms} onSend={() => sms.sendVerification(fault())} onSubmit={judgeInput} />
    </EditPage>
  );
}
