import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { ByPhoneFindWdModel } from '~/core/src/models/user/by_sms_find_model';
import type { Reply } from '~/core/src/networking/base_api';
import { UserService } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useReply } from '~/core/src/ui/loading/use_reply';
import { sendChange } from '~/core/src/ui/taps/send_change';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { TextField } from '~/KelvoTeamApp/ui/components/forms/text_field';

/** The platform's text about valid passwords; "" until it is loaded. */
export const usePasswordRule = (): string => useReply(UserService.getPWRule)?.data ?? '';

type Proof = { tel: string | undefined; verify_code: string | undefined };

/** The state of a form for a new password. `proof` is the phone number and the SMS code from the page at `proving`. */
export function useNewPassword(
  { tel = '', verify_code: verifyCode = '' }: Proof,
  proving: '/forgot-password' | '/personalInfo-verifyPhone',
) {
  const [password, setPassword] = useState('');
  const [again, setAgain] = useState('');
  const rule = usePasswordRule();

  // The code is not part of the address, so it is missing after a reload in a browser.
  const isProved = verifyCode !== '';
  useEffect(() => {
    if (!isProved) void Application.push(proving, { replace: true });
  }, [isProved, proving]);

  const send = (report: string, tell: (reply: Reply<unknown>) => string) => {
    const request = new ByPhoneFindWdModel({ tel, verifyCode, newPassword: password, verifyPassword: again });
    return sendChange({
      name: S.password,
      send: () => UserService.byPhoneFindPw(request.toJson(), { report }),
      tell,
    });
  };
  return { password, setPassword, again, setAgain, rule, send };
}

type Props = {
  typed: ReturnType<typeof useNewPassword>;
  hint: string;
  againHint: string;
  /** Called by the "go" key of the keyboard. */
  onSubmit: () => void;
};

export function NewPasswordFields({ typed, hint, againHint, onSubmit }: Props) {
  const againField = useRef<TextInput>(null);
  return (
    <>
      <TextField
        kind="newPassword"
        placeholder={hint}
        value={typed.password}
        onChangeText={typed.setPassword}
        next={againField}
      />
      <TextField
        ref={againField}
        kind="newPassword"
        placeholder={againHint}
        value={typed.again}
        onChangeText={typed.setAgain}
        enterKeyHint="go"
        onSubmitEditing={onSubmit}
      />
      <PasswordRule rule={typed.rule} />
    </>
  );
}

export function PasswordRule({ rule }: { rule: string }) {
  const s = useStyles();
  return <Text style={s.rule}>{rule}</Text>;
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  rule: { ...text.caption4, marginTop: px(12), color: colors.itemSubTitleColor },
}));
