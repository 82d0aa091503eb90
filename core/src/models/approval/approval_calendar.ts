import { DateTime, date } from '~/core/src/models/date';
import { bool, id, int, json, kind, list, model, text } from '~/core/src/models/model';
import { formatTime } from '~/core/src/util/date_util';

/** A day or an hour in local time. A time zone in the text is ignored. */
const slot = (form: string) =>
  kind(
    'date',
    (value) => {
      if (typeof value !== 'string') return undefined;
      const time = new DateTime(value.slice(0, 10) + value.slice(10).replace(/ ?(Z|[+-]\d\d(:?\d\d)?)$/, ''));
      return Number.isNaN(time.getTime()) ? undefined : time;
    },
    (time) => formatTime(time, form),
  );
const day = slot('YYYY-MM-DD');
const hour = slot('YYYY-MM-DDThh:mm:ss');

/** The number of approvals of one kind on one day. */
class Statistics extends model('Statistics', {
  createdAt: day('CreatedAt').required,
  /** The number of approvals. */
  id: int('ID'),
  processes: json('Processes'),
}) {}

/** The approvals of a month, by day: those that the user has processed, got a copy of, launched, or has to decide. */
export class ApprovalMonthDataModel extends model('ApprovalMonthDataModel', {
  already: list(Statistics).or([]),
  cc: list(Statistics).or([]),
  launch: list(Statistics).or([]),
  wait: list(Statistics).or([]),
}) {}

/** A field that only the day's calendar sets: it is written to JSON, but never read from a reply. */
const own = <T>() => kind<T | null>('own', () => null)();

/** An approval as a day's calendar shows it. */
export class ApprovalDayDataProcess extends model('ApprovalDayDataProcess', {
  restrict: bool('Restrict'),
  appUserAlias: text('app_user_alias'),
  appUserAvatar: text('app_user_avatar'),
  appUserSign: text('app_user_sign'),
  approvalType: int('approval_type'),
  createBy: text('create_by'),
  createdAt: date('created_at').required,
  id: id(),
  lastIndex: int('last_index'),
  name: text(),
  processId: text('process_id'),
  processType: int('process_type'),
  status: int(),
  updatedAt: date('updated_at').required,
  url: text(),
  listType: own<'cc' | 'wait'>(),
  count: own<number>(),
}) {}

/** The approvals of one kind within one hour. */
export class ApprovalDayDataListItem extends model('ApprovalDayDataListItem', {
  createdAt: hour('CreatedAt').required,
  /** The number of approvals; only the first few come along. */
  id: int('ID'),
  processes: list(ApprovalDayDataProcess, 'Processes').or([]),
}) {}

/** The approvals of a day, by hour: those that the user got a copy of, and those that wait for a decision. */
export class ApprovalDayDataModel extends model('ApprovalDayDataModel', {
  cc: list(ApprovalDayDataListItem).or([]),
  wait: list(ApprovalDayDataListItem).or([]),
}) {}
