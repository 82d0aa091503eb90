import { Keyboard } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { useClose } from '~/core/src/router/router';
import { UserService } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { sendChange } from '~/core/src/ui/taps/send_change';
import { useAction } from '~/core/src/ui/taps/use_action';
import { codeFault, phoneFault } from '~/KelvoTeamApp/ui/components/account/credentials';
import { SmsCodeFields } from '~/KelvoTeamApp/ui/components/account/sms_code_fields';
import { useSmsCode } from '~/KelvoTeamApp/ui/components/account/use_sms_code';
import { changeAccount } from '~/KelvoTeamApp/util/account';
import { lookInProfile } from './change_profile';
import { EditPage } from './edit_page';

/** Changes the account's phone number. An SMS code sent to the new number confirms it. */
export default function ChangePhonePage() {
  const sms = useSmsCode('2', S.getVerification);
  const { phone, code } = sms;
  const close = useClose();

  const bindingPhone = useAction(async () => {
    const wrong = phone ? (phoneFault(phone) ?? codeFault(code)) : S.phoneNoEmpty;
    if (wrong) return customTextSnackBar(wrong);
    Keyboard.dismiss();
    const { ok } = await sendChange({
      name: S.phoneNumber,
      // The code is valid only once, so a second attempt after a lost reply would be refused.
      once: `phone ${phone}`,
      send: () => UserService.bindingPhone({ tel: phone, verify_code: code }, { report: S.sentryBindingPhone }),
      look: () => lookInProfile({ tel: phone }),
      tell: ({ ok }) => (ok ? S.updateSuccess : S.updateFail),
    });
    if (!ok) return;
    await changeAccount({ tel: phone }, 'fontRefreshSetup');
    close();
  });

  return (
    <EditPage title="修改手机号" action={S.complete} onAction={bindingPhone}>
      <SmsCodeFields sms={sms} onSend={() => sms.sendVerification(phoneFault(phone))} onSubmit={bindingPhone} />
    </EditPage>
  );
}
