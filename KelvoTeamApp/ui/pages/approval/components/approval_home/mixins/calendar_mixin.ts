import { writeJson } from '~/core/src/models/json';
import { formatTime } from '~/core/src/util/date_util';
import { Application } from '~/KelvoTeamApp/routers/application';

/** Approvals as a calendar counts them: those that wait for the user, and those they got a copy of, processed or launched. */
export type Count = { type: 'wait' | 'cc' | 'already' | 'launch' | 'load-more'; count: number };

/** How many approvals the lists of the tapped day or hour hold. */
export function getApprovalCount(entries: Count[]) {
  const counts = { wait: 0, cc: 0 };
  for (const { type, count } of entries) if (type in counts) counts[type as keyof typeof counts] = count;
  return counts;
}

const written = (time: Date) => formatTime(time, 'YYYY-MM-DD hh:mm:ss');

/** Opens the lists of what lies between two moments. */
export const openApprovals = (from: Date, to: Date, entries: Count[]) =>
  Application.push('/approval', {
    params: {
      timeRange: writeJson({ startTime: written(from), endTime: written(to) }),
      approvalCount: writeJson(getApprovalCount(entries)),
      redirectSource: 'approval-calendar',
    },
  });
