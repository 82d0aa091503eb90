import { Global } from '~/core/src/configuration/global';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { useOnce } from '~/core/src/util/one_at_a_time';
import { Application } from '~/KelvoTeamApp/routers/application';
import { codeFault, phoneFault } from '~/KelvoTeamApp/ui/components/account/credentials';
import { SmsCodeFields } from '~/KelvoTeamApp/ui/components/account/sms_code_fields';
import { useSmsCode } from '~/KelvoTeamApp/ui/components/account/use_sms_code';
import { EditPage } from './edit_page';

/** Before choosing a new password, a person proves with an SMS code to hold the account's phone. */
export default function VerifyPhonePage() {
  const sms = useSmsCode('1', S.getVerification);
  const { phone, code } = sms;

  function fault() {
    const { tel } = Global.account;
    if (!tel) return S.firstBindingPhone;
    return phoneFault(phone) ?? (phone === tel ? undefined : S.phoneNoSameBindingPhone);
  }

  const judgeInput = useOnce(async () => {
    const isStillHere = Application.here();
    const wrong = fault() ?? codeFault(code) ?? (await sms.refusal());
    if (wrong) return customTextSnackBar(wrong);
    if (!isStillHere()) return;
    await Application.push('/personalInfo-setNewPw', {
      params: { tel: phone, verify_code: code },
      transition: 'right',
    });
  });

  return (
    <EditPage title={S.verifyPhoneNumber} action={S.next} onAction={judgeInput}>
      <SmsCodeFields sms={sms} onSend={() => sms.sendVerification(fault())} onSubmit={judgeInput} />
    </EditPage>
  );
}
