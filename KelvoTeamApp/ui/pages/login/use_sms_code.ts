import { useEffect, useState } from 'react';
import { S } from '~/core/src/generated/l10n';
import { UserService } from '~/core/src/services/ui/user_service';
import { customTextSnackBar } from '~/core/src/ui/overlay';

/**
 * Asks for SMS codes, one a minute. `type`: "1" for a phone that has an account, "2" for a new one; `idle`: what the
 * control reads while a code may be asked for.
 */
export function useSmsCode(type: '1' | '2', idle: string) {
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

  async function send(tel: string) {
    if (wait) return;
    const reply = await UserService.getCaptcha({ type, tel });
    if (!reply.ok) return customTextSnackBar(reply.message || S.operateFailed);
    customTextSnackBar('验证码已发送');
    setWait({ since: Date.now(), seconds });
    setSeconds(59);
  }

  return { label: left > 0 ? `${left}s` : idle, isWaiting: wait !== undefined, send };
}
