import type { Id } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';

/** The areas of a publish list, by the numbers that the platform has for them. */
const names: Record<number, () => string> = {
  3: () => S.carouselArea,
  4: () => S.topArea,
  5: () => S.textArea,
  7: () => S.flashArea,
};
export const areaName = (area: number | null | undefined): string | undefined => names[area ?? 0]?.();

/** A place that a piece can be submitted to: an area of a list, or with type 0 one of the lists inside a cascade. */
export const selectArea = (listId: Id | null, type: number) => ({
  /** The same for the same place. */
  id: `${listId}${type}`,
  listId,
  type,
  title: areaName(type) ?? '子频道',
});
export type SelectArea = ReturnType<typeof selectArea>;
