import {
  ApprovalDayDataListItem,
  ApprovalDayDataModel,
  ApprovalDayDataProcess,
  ApprovalMonthDataModel,
} from '~/core/src/models/approval/approval_calendar';
import { dayIndex } from '~/KelvoTeamApp/ui/components/date_picker/calendar';
import { getApprovalCount } from '../mixins/calendar_mixin';
import { entriesByHour } from './day/day_hours';
import { DAYS_SHOWN, dayOfMonthPage, entriesByDay, monthAt, monthIndex } from './month/month_days';

/** An hour of the day as the platform sends it. The name of each approval is the minute when it started. */
const hour = (at: number, ...minutes: string[]) => ({
  CreatedAt: `2026-03-05T${`${at}`.padStart(2, '0')}:00:00Z`,
  ID: minutes.length,
  Processes: minutes.map((minute) => {
    const time = `2026-03-05T${`${at}`.padStart(2, '0')}:${minute}:00Z`;
    return { name: minute, created_at: time, updated_at: time };
  }),
});
const shown = (json: object) =>
  Object.fromEntries(
    [...entriesByHour(ApprovalDayDataModel.fromJson(json), '更多...')].map(([at, entries]) => [
      at,
      entries.map(({ title, type }) => `${title} ${type}`),
    ]),
  );

test('an hour shows the newest three approvals of both kinds, and 更多 if there are others', () => {
  expect(shown({ wait: [hour(9, '10', '40')], cc: [hour(9, '30', '20'), hour(23, '05')] })).toEqual({
    9: ['40 wait', '30 cc', '20 cc', '更多... load-more'],
    23: ['05 cc'],
  });
  expect(shown({ wait: [hour(0, '10', '40')], cc: [hour(0, '30')] })).toEqual({ 0: ['40 wait', '30 cc', '10 wait'] });
  const more = { 9: ['30 wait', '20 wait', '10 wait', '更多... load-more'] };
  expect(shown({ wait: [{ ...hour(9, '30', '20', '10'), ID: 9 }] })).toEqual(more);
  expect(shown({ cc: null })).toEqual({});
});

test('days and hours are read as written, without a conversion of the time zone', () => {
  const { wait } = ApprovalMonthDataModel.fromJson({
    wait: [{ CreatedAt: '0987-05-01T00:00:00+08:00', ID: 2 }, { CreatedAt: '2023-05-01T23:00:00-11:00' }],
  });
  expect(wait?.map((one) => one.toJson())).toEqual([
    { CreatedAt: '0987-05-01', ID: 2, Processes: null },
    { CreatedAt: '2023-05-01', ID: null, Processes: null },
  ]);
  expect(() => ApprovalMonthDataModel.fromJson({ wait: [{ ID: 2 }] })).toThrow('CreatedAt');
  expect(ApprovalDayDataListItem.fromJson({ CreatedAt: '2023-05-01 07:00:00' }).toJson()).toEqual({
    CreatedAt: '2023-05-01T07:00:00',
    ID: null,
    Processes: [],
  });
  expect(() => ApprovalDayDataProcess.fromJson({ created_at: '2023-05-01' })).toThrow('updated_at');
});

test('a day has a row for each kind, and opens the lists with the counts of two of them', () => {
  const day = (ID: number) => ({ CreatedAt: '2026-12-31T00:00:00+08:00', ID });
  const of = (ID: number) => [day(9), day(ID)];
  const entries = entriesByDay(
    ApprovalMonthDataModel.fromJson({ launch: of(4), already: of(3), cc: of(2), wait: of(1) }),
  );
  const lastDay = entries.get(dayIndex(new Date(2026, 11, 31))) ?? [];
  expect(lastDay.map(({ type, count }) => `${type} ${count}`)).toEqual(['wait 1', 'cc 2', 'already 3', 'launch 4']);
  expect(getApprovalCount(lastDay)).toEqual({ wait: 1, cc: 2 });
  expect(getApprovalCount(lastDay.slice(2))).toEqual({ wait: 0, cc: 0 });
});

test.each([
  ['2026-03', '2026-3-1', '2026-4-11'],
  ['2026-12', '2026-11-29', '2027-1-9'],
  ['2000-01', '1999-12-26', '2000-2-5'],
])('%s shows the six weeks from %s to %s', (written, first, last) => {
  const [year = 0, number = 0] = written.split('-').map(Number);
  const month = monthAt(monthIndex(new Date(year, number - 1, 17)));
  const days = [0, DAYS_SHOWN - 1].map((place) => dayOfMonthPage(month, place));
  expect(days.map((day) => `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`)).toEqual([first, last]);
});
