import { Global } from '~/core/src/configuration/global';
import type { CommonData } from '~/core/src/models/common/common_data';
import type { Account } from '~/core/src/models/user/account';
import { errorReports } from '~/device/system/error_reports';
import { KelvoDateUtil } from './date_util';
import { log } from './log';
import { redact } from './redact';

/** Sends error reports without secret values. It never throws. */
export const SentryUtil = {
  /** Reports a failed request with its path, parameters and response. */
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

  /** Adds the signed-in user to all reports from now on, crashes included. */
  setUser(): void {
    const { userId, alias, tel }: Partial<Account> = Global.account.isLoggedIn ? Global.account : {};
    errorReports.setTags({ userId: userId || 'anonymous', userAlias: alias ?? '', userTel: tel || 'anonymous' });
  },
};
