import { Global } from '~/core/src/configuration/global';
import type { CommonData } from '~/core/src/models/common/common_data';
import type { Account } from '~/core/src/models/user/account';
import { errorReports } from '~/device/system/error_reports';
import { KelvoDateUtil } from './date_util';
import { log } from './log';
import { redact } from './redact';

/** Reports to the error-reporting service. They carry no secrets and never fail towards the caller. */
export const SentryUtil = {
  /** A call that the platform refused: which one, with what, and what it said. */
  setInterface(envelope: CommonData, message: string, parameters: object, path: string): void {
    try {
      const timestamp = envelope.timestamp && KelvoDateUtil.getFormatTime(envelope.timestamp);
      SentryUtil.setUser();
      errorReports.send(message, [
        { url: path },
        { param: redact(parameters) },
        { response: redact({ ...envelope.toJson(), timestamp }) },
      ]);
    } catch (error) {
      log('report not sent:', error);
    }
  },

  /** Says who is signed in, if anybody: reports of crashes tell it, too. */
  setUser(): void {
    const { userId, alias, tel }: Partial<Account> = Global.account.isLoggedIn ? Global.account : {};
    errorReports.setTags({ userId: userId || 'anonymous', userAlias: alias ?? '', userTel: tel || 'anonymous' });
  },
};
