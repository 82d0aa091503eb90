/*
 * Counts a person's approvals by day or hour for a calendar. `slots` filters and groups them for
 * one list, and the two routes turn the groups into replies: days with numbers alone, hours with
 * the approvals, too. Days or hours without approvals are left out.
 */
import { endpoint, type OwnCall } from '../endpoint';
import { type Approval, isListed } from '../newsroom/approvals';
import { writeTime } from '../time';

type Range = { s: number; e: number };
type List = keyof typeof isListed;

/** Groups the approvals of a list by day (the first 10 characters of their time) or hour (the first 13). */
function slots({ newsroom, person }: OwnCall, list: List, { s, e }: Range, length: 10 | 13) {
  // Finished approvals are placed at the time of their last change, the others at their start.
  const time = (one: Approval) => (list === 'already' ? one.updated_at : one.created_at);
  const found = new Map<string, Approval[]>();
  for (const one of newsroom.approvals) {
    // The start belongs to the range and the end doesn't, so an approval on the border of two
    // adjoining ranges is counted once.
    if (time(one) < s || time(one) >= e || !isListed[list](one, person)) continue;
    const slot = writeTime(time(one)).slice(0, length);
    found.set(slot, [...(found.get(slot) ?? []), one]);
  }
  // The slots are the beginnings of written times, so sorting them as text puts them in order of
  // time.
  return [...found].sort(([a], [b]) => a.localeCompare(b));
}

/**
 * `id` is the approval's number, while `process_id` is the text by which other routes look it up.
 */
const entry = (approval: Approval) => ({
  Restrict: false,
  app_user_alias: approval.starter.alias,
  app_user_avatar: approval.starter.avatar,
  app_user_sign: '',
  approval_type: approval.approval_type,
  create_by: approval.starter.uid,
  created_at: writeTime(approval.created_at),
  id: approval.id,
  last_index: approval.steps.length - 1,
  name: approval.name,
  process_id: approval.workflow_id,
  process_type: 1,
  status: approval.status,
  updated_at: writeTime(approval.updated_at),
  url: '',
});

/** `ID` is the number of approvals in a day or an hour. */
export const calendar = {
  'GET approval/statistics': endpoint({ s: 'int', e: 'int' }, (range, call) => {
    const days = (list: List) =>
      slots(call, list, range, 10).map(([day, found]) => ({
        CreatedAt: `${day}T00:00:00+08:00`,
        ID: found.length,
        Processes: null,
      }));
    return { already: days('already'), cc: days('cc'), launch: days('launch'), wait: days('wait') };
  }),
  'GET approval/statisticsday': endpoint({ s: 'int', e: 'int', limit: 'int' }, ({ limit, ...range }, call) => {
    // `limit` cuts the approvals but not the number: with 5 in an hour and a limit of 3, `ID` is 5
    // and `Processes` has three.
    const hours = (list: List) =>
      slots(call, list, range, 13).map(([hour, found]) => ({
        CreatedAt: `${hour}:00:00+08:00`,
        ID: found.length,
        Processes: found.slice(0, limit).map(entry),
      }));
    return { cc: hours('cc'), wait: hours('wait') };
  }),
};
