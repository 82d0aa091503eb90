import { ApprovalType } from '~/core/src/models/approval/approval_codes';
import type { ApprovalDetailLogs } from '~/core/src/models/approval/approval_detail_logs';
import { isSeries } from '~/core/src/models/content/series';
import { Application } from '~/KelvoTeamApp/routers/application';

/** Opens the manuscript or file in the reader or player for its kind. Pictures are not opened: the page shows them already. */
export function preview(logs: ApprovalDetailLogs, series: string | null | undefined): Promise<unknown> | undefined {
  const { approvalType, assetsInfo: file, hashId, name, pubMediaId, repositoryId } = logs;
  const read = (format: string, id: string | null | undefined) =>
    Application.push('/doc-content-preview', {
      params: { hashId: id ?? undefined, title: name ?? undefined, format },
    });

  if (approvalType === ApprovalType.file) {
    if (file?.catalog === 'image') return undefined;
    const isPlayed = file?.catalog === 'video' || file?.catalog === 'audio';
    if (isPlayed) return Application.push('/doc-video-preview', { params: { url: file.url ?? '' } });
    return read('delta', file?.hashid);
  }
  if (isSeries(series, 'live')) {
    return Application.push('/doc-live-preview', { params: { edmFileId: pubMediaId ?? 0, pubId: repositoryId ?? 0 } });
  }
  return approvalType === ApprovalType.forFolder ? read('mp', String(pubMediaId)) : read('html', hashId);
}
