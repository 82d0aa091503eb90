import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { here } from '~/core/src/router/router';
import { UserService } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { sendChange } from '~/core/src/ui/taps/send_change';
import { checkNetwork } from '~/core/src/util/check_network_util';
import { codeFault } from './credentials';

/**
 * A phone number and the SMS code that confirms it. A code can be requested once a minute.
 * `type`: "1" for a phone that has an account, "2" for a new one. `idle`: the label of the button while it can be tapped.
 */
export function useSmsCode(type: '1' | '2', idle: string) {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const [end, setEnd] = useState<number>();
  const [left, setLeft] = useState(0);
  /** Seconds until another code can be requested: 60 after the first one, then 59. */
  const [pause, setPause] = useState(60);

  useEffect(() => {
    if (end === undefined) return;
    let until = end;
    let last = Date.now();
    // Computed from the clock: phones stop timers while the user looks up the code in another app.
    const timer = setInterval(() => {
      const now = Date.now();
      if (now < last) until -= last - now; // the clock was set back
      last = now;
      const seconds = Math.max(0, Math.round((until - now) / 1000));
      setLeft(seconds);
      if (seconds === 0) setEnd(undefined);
    }, 1000);
    return () => clearInterval(timer);
  }, [end]);

  /** Requests a code, or shows the fault if there is one. */
  async function sendVerification(fault: string | undefined) {
    if (fault) return customTextSnackBar(fault);
    const { ok } = await sendChange({
      name: phone,
      send: () => UserService.getCaptcha({ type, tel: phone }),
      tell: ({ ok, message }) => (ok ? '验证码已发送' : message || S.operateFailed),
    });
    if (!ok) return;
    setEnd(Date.now() + pause * 1000);
    setPause(59);
  }

  async function refusal(): Promise<string | undefined> {
    Keyboard.dismiss();
    if (!(await checkNetwork())) return S.checkNetwork;
    const { ok, message } = await UserService.vCode({ tel: phone, verify_code: code });
    return ok ? undefined : message || '验证失败!';
  }

  /** Checks the typed code, also on the platform, and shows what is wrong. Resolves to whether the next page may open. */
  async function isConfirmed(fault: string | undefined): Promise<boolean> {
    const isStillHere = here();
    const wrong = fault ?? codeFault(code) ?? (await refusal());
    if (wrong) customTextSnackBar(wrong);
    return !wrong && isStillHere();
  }

  const label = left > 0 ? `${left}s` : idle;
  return { phone, setPhone, code, setCode, sendVerification, isConfirmed, label, isWaiting: end !== undefined };
}
