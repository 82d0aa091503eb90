import type { UpdataLog } from '~/core/src/models/subscribe/safety_helper_model';
import { S } from '~/core/src/texts/l10n';
import type { ImageName } from '~/core/src/ui/pictures/images';
import { KelvoDateUtil } from '~/core/src/util/date_util';

type Card = {
  title: string;
  headline: string;
  note?: string;
  picture: ImageName;
  facts: [label: string, value: string][];
};

const changes: Record<number, (desc: string) => string> = {
  2: (desc) => `${S.yourPositionChange}${desc}`,
  3: (desc) => `${S.yourNameChange}${desc}`,
  4: () => S.yourHeadChange,
};

/** The texts and the picture for a security notice: about a new password, a changed profile or, by default, a sign-in. */
export function cardOf({ type, desc, createdAt, ip, province, city, device, ...system }: UpdataLog): Card {
  const os = system.deviceOs ?? '';
  const phone = { ios: 'iPhone', android: 'android' }[os] ?? os;
  const time = KelvoDateUtil.getFormatTimeDetail(createdAt);
  const changed = (name: string): Card['facts'] => [
    [S.changeTime, time],
    [S.changeEquipment, `${name}/${os} ${system.deviceOsVersion ?? ''}`],
    [S.changePlace, city ?? ''],
  ];

  if (type === 1)
    return {
      title: S.passwordResetSuccess,
      headline: S.yoursPasswordResetSuccess,
      note: S.nowCanUseNewPassword,
      picture: 'subscription/safe_password.png',
      facts: changed(phone),
    };
  const change = changes[type ?? 0];
  if (change)
    return {
      title: S.personalUpdateSuccess,
      headline: S.successChangePersonal,
      picture: 'subscription/safe_personal.png',
      facts: [...changed(device ?? ''), [S.changeDetail, change(desc ?? '')]],
    };
  return {
    title: S.loginOperation,
    headline: `${S.currentAccount}${phone}${S.equipmentErroLogin}`,
    picture: 'subscription/safe_login.png',
    facts: [
      [S.detailTime, time],
      [S.loginIPAddress, ip ?? ''],
      [S.loginPlace, `${province ?? ''}${city ?? ''}`],
      [S.erroReason, S.noCommonUseEquipment],
    ],
  };
}
