import { writeJson } from '~/core/src/models/json';
import { formatTime } from '~/core/src/util/date_util';
import { Application } from '~/KelvoTeamApp/routers/application';

/** The number of approvals of one type in a day or an hour. */
type Count = { type: string; count: number };

/** The counts in the tabs of the lists that open after a tap on a day or an hour. */
export function getApprovalCount(entries: Count[]) {
  const countOf = (wanted: string) => entries.findLast(({ type }) => type === wanted)?.count ?? 0;
  return { wait: countOf('wait'), cc: countOf('cc') };
}

const written = (time: Date) => formatTime(time, 'YYYY-MM-DD hh:mm:ss');

/** Opens the lists of the approvals between two times. */
export const openApprovals = (from: Date, to: Date, entries: Count[]) =>
  Application.push('/approval', {
    params: {
      timeRange: writeJson({ startTime: written(from), endTime: written(to) }),
      approvalCount: writeJson(getApprovalCount(entries)),
      redirectSource: 'approval-calendar',
    },
  });
