import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { UserService } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { checkNetwork } from '~/core/src/util/check_network_util';

/**
 * A phone number and the SMS code that proves who holds it, of which one a minute can be asked for.
 * `type`: "1" for a phone that has an account, "2" for a new one; `idle`: what the control reads while it can be used.
 */
export function useSmsCode(type: '1' | '2', idle: string) {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const [end, setEnd] = useState<number>();
  const [left, setLeft] = useState(0);
  /** The first wait on a page is a second longer than the others. */
  const [seconds, setSeconds] = useState(60);

  useEffect(() => {
    if (end === undefined) return;
    let until = end;
    let last = Date.now();
    // Read from the clock: the phone stops timers while the person looks up the code in another app.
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

  /** Has a code sent, unless there is a fault: then says that. */
  async function sendVerification(fault: string | undefined) {
    if (fault) return customTextSnackBar(fault);
    const reply = await UserService.getCaptcha({ type, tel: phone });
    if (!reply.ok) return customTextSnackBar(reply.message || S.operateFailed);
    customTextSnackBar('验证码已发送');
    setEnd(Date.now() + seconds * 1000);
    setSeconds(59);
  }

  /** Asks the platform about the typed code; gives what speaks against it, if anything. */
  async function refusal(): Promise<string | undefined> {
    Keyboard.dismiss();
    if (!(await checkNetwork())) return S.checkNetwork;
    const { ok, message } = await UserService.vCode({ tel: phone, verify_code: code });
    return ok ? undefined : message || '验证失败!';
  }

  const label = left > 0 ? `${left}s` : idle;
  return { phone, setPhone, code, setCode, sendVerification, refusal, label, isWaiting: end !== undefined };
}
