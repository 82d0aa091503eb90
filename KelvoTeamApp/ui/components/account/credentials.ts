import { S } from '~/core/src/texts/l10n';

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

/** What is wrong with a new password and its repetition. The platform's rule says it where the password breaks it. */
export function passwordFault(password: string, again: string, rule: string): string | undefined {
  if (/[\u4e00-\u9fa5]|^〇$/.test(password)) return rule || S.pwIllegal;
  return password === again ? undefined : S.pwInconformity;
}
