import { now, writeTime } from '../time';
import type { Newsroom } from './newsroom';
import type { Person } from './people';

/** 1 new password, 2 new position, 3 new name, 4 new picture. A sign-in has no type. */
type Change = { type?: 1 | 2 | 3 | 4; desc?: string };
type Device = { device: string | null; device_os: string | null; device_os_version: string | null };
type SafetyLog = Change & Device & { person: Person; at: number };

const phone: Device = { device: 'Pixel 8', device_os: 'android', device_os_version: '15' };

/** Logs a sign-in or a change of an account. Without a `device` it takes the one of the person's last entry. */
export function noteSafety({ safetyLogs }: Newsroom, person: Person, change: Change, device?: Device): void {
  const {
    device: name,
    device_os,
    device_os_version,
  } = device ?? safetyLogs.findLast((one) => one.person === person) ?? phone;
  safetyLogs.push({ person, at: now(), ...change, device: name, device_os, device_os_version });
}

const day = 86_400;
/** Entries of the last weeks, for the first three accounts. */
export const sampleSafetyLogs = (people: Person[]): SafetyLog[] =>
  people.slice(0, 3).flatMap((person) => [
    { person, at: now() - 61 * day, type: 1, ...phone },
    { person, at: now() - 40 * day, type: 2, desc: '编辑', ...phone },
    { person, at: now() - 12 * day, ...phone, device: 'iPhone 15', device_os: 'ios' },
    { person, at: now() - 2 * day, type: 4, ...phone },
    { person, at: now() - 2 * day + 600, ...phone },
  ]);

const place = { province: '青澜省', city: '青澜市', ip: '10.18.4.27' };

/** One page of a person's entries, newest first. */
export function safetyPage({ safetyLogs }: Newsroom, person: Person, offset: number) {
  const page = safetyLogs
    .filter((one) => one.person === person)
    .reverse()
    .slice(offset, offset + 10)
    .map(({ person: { id: uid }, at, ...log }) => ({ uid, ...place, ...log, created_at: writeTime(at) }));
  return {
    login_logs: page.filter(({ type }) => !type).map(({ device_os_version, ...log }) => log),
    updata_logs: page.filter(({ type }) => type),
  };
}
