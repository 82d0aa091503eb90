import { Keyboard } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { useAction } from '~/core/src/ui/taps/use_action';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';
import { passwordFault } from '~/KelvoTeamApp/ui/components/account/credentials';
import { NewPasswordFields, useNewPassword } from '~/KelvoTeamApp/ui/components/account/new_password_fields';
import { LoginButton, LoginFrame } from './login_frame';

/** Sets a new password for a forgotten one. An SMS code has confirmed the phone number on the page before. */
export default function ResetPasswordPage(proof: PageProps<'/reset-password'>) {
  const typed = useNewPassword(proof, '/forgot-password');
  const { password, again, rule } = typed;

  const reset = useAction(async (isStillHere) => {
    Keyboard.dismiss();
    const fault = again ? passwordFault(password, again, rule) : rule || S.surePwNoEmpty;
    if (fault) return customTextSnackBar(fault);
    const reply = await typed.send(S.sentryUpdatePassword, ({ ok, message }) =>
      ok ? S.updateSuccess : message || S.updateFail,
    );
    // Without a reply the password may have been changed. The user finds out by signing in with it.
    if (!reply.ok && !reply.mayBeDone) return;
    await Application.prepare('/login-Select');
    if (isStillHere()) void Application.push('/login-Select');
  });

  return (
    <LoginFrame title={S.resetPasswords}>
      <NewPasswordFields typed={typed} hint={S.inputNewPassword} againHint={S.inputNewPasswordAgain} onSubmit={reset} />
      <LoginButton text={S.sure} onPressed={reset} />
    </LoginFrame>
  );
}
