import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { S } from '~/core/src/generated/l10n';
import { ByPhoneFindWdModel } from '~/core/src/models/user/by_sms_find_model';
import { UserService } from '~/core/src/services/ui/user_service';
import { customTextSnackBar } from '~/core/src/ui/overlay';
import { useGuard } from '~/core/src/ui/use_action';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';
import { TextField } from '~/KelvoTeamApp/ui/components/text_field';
import { passwordFault, usePasswordRule } from './credentials';
import { LoginButton, LoginFrame, PasswordRule } from './login_frame';

/** A new password for whoever has proved to hold the account's phone. */
export default function ResetPasswordPage({ tel, verify_code }: PageProps<'/reset-password'>) {
  const [password, setPassword] = useState('');
  const [again, setAgain] = useState('');
  const againField = useRef<TextInput>(null);
  const rule = usePasswordRule();
  const guard = useGuard();

  // A browser that loads the page anew has lost the proof.
  useEffect(() => {
    if (!tel || !verify_code) void Application.push('/forgot-password', { replace: true });
  }, [tel, verify_code]);

  function reset() {
    Keyboard.dismiss();
    const fault = again ? passwordFault(password, again, rule) : rule || S.surePwNoEmpty;
    if (fault) return customTextSnackBar(fault);
    void guard(async () => {
      const request = { tel: tel ?? '', verifyCode: verify_code ?? '', newPassword: password, verifyPassword: again };
      const { ok, message } = await UserService.byPhoneFindPw(new ByPhoneFindWdModel(request), {
        report: S.sentryUpdatePassword,
      });
      if (!ok) return customTextSnackBar(message || S.updateFail);
      customTextSnackBar(S.updateSuccess);
      await Application.prepare('/login-Select');
      void Application.push('/login-Select');
    });
  }

  return (
    <LoginFrame title={S.resetPasswords}>
      <TextField
        kind="newPassword"
        placeholder={S.inputNewPassword}
        value={password}
        onChangeText={setPassword}
        enterKeyHint="next"
        submitBehavior="submit"
        onSubmitEditing={() => againField.current?.focus()}
      />
      <TextField
        ref={againField}
        kind="newPassword"
        placeholder={S.inputNewPasswordAgain}
        value={again}
        onChangeText={setAgain}
        enterKeyHint="go"
        onSubmitEditing={reset}
      />
      <PasswordRule rule={rule} />
      <LoginButton text={S.sure} onPressed={reset} />
    </LoginFrame>
  );
}
