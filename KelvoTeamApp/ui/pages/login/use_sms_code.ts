import { useEffect, useState } from 'react';
import { S } from '~/core/src/generated/l10n';
import { UserService } from '~/core/src/services/ui/user_service';
import { customTextSnackBar } from '~/core/src/ui/overlay';

/**
 * A phone number and the SMS code that proves who holds it, of which one a minute can be asked for.
 * `type`: "1" for a phone that has an account, "2" for a new one; `idle`: what the control reads while it can be used.
 */
export function useSmsCode(type: '1' | '2', idle: string) {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const [wait, setWait] = useState<{ since: number; seconds: number }>();
  const [left, setLeft] = useState(0);
  /** The first wait on a page is a second longer than the others. */
  const [seconds, setSeconds] = useState(60);

  useEffect(() => {
    if (!wait) return;
    // Read from the clock: the phone stops timers while the person looks up the code in another app.
    const timer = setInterval(() => {
      const now = Math.max(0, wait.seconds - Math.round((Date.now() - wait.since) / 1000));
      setLeft(now);
      if (now === 0) setWait(undefined);
    }, 1000);
    return () => clearInterval(timer);
  }, [wait]);

  async function send() {
    if (wait) return;
    const reply = await UserService.getCaptcha({ type, tel: phone });
    if (!reply.ok) return customTextSnackBar(reply.message || S.operateFailed);
    customTextSnackBar('验证码已发送');
    setWait({ since: Date.now(), seconds });
    setSeconds(59);
  }

  const label = left > 0 ? `${left}s` : idle;
  return { phone, setPhone, code, setCode, send, label, isWaiting: wait !== undefined };
}
