import type { DailyChannelStats } from '~/core/src/models/subscribe/daily_portrait';
import { S } from '~/core/src/texts/l10n';
import { always } from '~/core/src/theme/colors';

/** The two values of a publish list in the charts: how often it was read, and how often readers reacted. */
type ChannelStats = { name: string; values: [reading: number, interaction: number] };

export const measures = [
  { name: S.readingNum, color: always.accent },
  { name: S.activeNum, color: always.secondBar },
];

export const statsOf = (entries: DailyChannelStats[]): ChannelStats[] =>
  entries.map(({ categoryListAlias, allReadingCount, starCount, collectCount, shareCount, commentCount }) => ({
    name: categoryListAlias ?? '',
    values: [allReadingCount ?? 0, (starCount ?? 0) + (collectCount ?? 0) + (shareCount ?? 0) + (commentCount ?? 0)],
  }));

const largest = (stats: ChannelStats[]) => Math.max(1, ...stats.flatMap(({ values }) => values));

/** The length of a bar, relative to the longest one. */
export const shareOf = (value: number, stats: ChannelStats[]) => `${(100 * value) / largest(stats)}%` as const;
