import type { Id } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';

/** The platform's numbers for the areas of a publish list. `subLists` is no area: it means the lists inside a cascade. */
export const Area = { subLists: 0, carousel: 3, top: 4, text: 5, flashNews: 7 } as const;

const names: Record<number, string> = {
  [Area.carousel]: S.carouselArea,
  [Area.top]: S.topArea,
  [Area.text]: S.textArea,
  [Area.flashNews]: S.flashArea,
};
export const areaName = (area: number | null | undefined): string | undefined => names[area ?? 0];

/** A place to which a piece can be submitted: an area of a list, or the lists inside a cascade. */
export const selectArea = (listId: Id | null, type: number) => ({
  /** Unique for each place. */
  id: `${listId}${type}`,
  listId,
  type,
  title: areaName(type) ?? S.subChannel,
});
export type SelectArea = ReturnType<typeof selectArea>;
