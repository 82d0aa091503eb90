import { S } from '~/core/src/generated/l10n';
import { UserService } from '~/core/src/services/ui/user_service';
import { customTextSnackBar } from '~/core/src/ui/overlay';
import { checkNetwork } from '~/core/src/util/check_network_util';

const mobileNumber = /^(13\d|14[57]|15[0-35-9]|16[2567]|17[01235-8]|18\d|19[1589])\d{8}$/;

/** What is wrong with a typed phone number, if anything. */
export function phoneFault(phone: string): string | undefined {
  if (!phone) return S.phoneCannotEmpty;
  return mobileNumber.test(phone) ? undefined : S.inputCorrectPhone;
}

/** What is wrong with a typed SMS code, if anything; whether it is the right one only the platform knows. */
export function codeFault(code: string): string | undefined {
  if (!code) return S.verificationCannotEmpty;
  return code.length === 6 ? undefined : S.inputCorrectVerification;
}

/** Asks the platform whether an SMS code is the right one; when it isn't, says so. */
export async function isRightCode(tel: string, verify_code: string): Promise<boolean> {
  if (await checkNetwork()) {
    const { ok, message } = await UserService.vCode({ tel, verify_code });
    if (!ok) customTextSnackBar(message || '验证失败!');
    return ok;
  }
  customTextSnackBar(S.checkNetwork);
  return false;
}

/** What is wrong with a new password and its repetition. The platform's rule says it where the password breaks it. */
export function passwordFault(password: string, again: string, rule: string): string | undefined {
  if (/[\u4e00-\u9fa5]|^〇$/.test(password)) return rule || '密码不合法';
  return password === again ? undefined : S.pwInconformity;
}
