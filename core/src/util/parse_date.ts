const DAY = '(\\d{4}-(?:0[1-9]|1[0-2])-(?:0[1-9]|[12]\\d|3[01]))';
const CLOCK = '(\\d\\d:\\d\\d)(:\\d\\d)?(?:[.,](\\d+))?';
const ZONE = ' ?(Z|[+-]\\d\\d)(?::?(\\d\\d))?';
const DATE_TEXT = new RegExp(`^${DAY}(?:[T ]${CLOCK}(?:${ZONE})?)?$`);

/** Parses an ISO 8601 text, with "T" or a space before the time, as local time if it has no zone. Else an invalid date. */
export function parseDate(text: string): Date {
  const [, day, clock = '00:00', second = ':00', fraction = '', zone, zoneMinute = '00'] = DATE_TEXT.exec(text) ?? [];
  if (!day) return new Date(Number.NaN);
  const complete = `${day}T${clock}${second}.${`${fraction}000`.slice(0, 3)}`;
  if (zone) return new Date(complete + (zone === 'Z' ? zone : `${zone}:${zoneMinute}`));

  // Hermes parses a text without a zone as UTC, so the local time is built from its numbers.
  const [year = 0, month = 0, date = 0, ...time] = complete.split(/\D/).map(Number);
  const local = new Date(0);
  local.setFullYear(year, month - 1, date);
  local.setHours(...(time as [number, number, number, number]));
  return local;
}
