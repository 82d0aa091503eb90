/** The progress of a download in percent, and the text for its button. `total` is -1 if it is unknown. */
export function downloadProgress(received: number, total: number): { percent: number; label: string } {
  if (total < 0) return { percent: 0, label: '下载中...' };
  const percent = total === 0 ? 0 : Math.round((received / total) * 100);
  return { percent, label: `下载中...${Math.round(total / 1024 / 1024)}M/${percent}%` };
}
