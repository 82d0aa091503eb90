import type { EpmAreaListModel, EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import { ListKind } from '~/core/src/models/content/enterprise/epm_contentllist_model';
import type { Id } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';

export type AreaType = 'tops' | 'banners' | 'newsletters' | 'contents';

export const areaTitles: Record<AreaType, () => string> = {
  tops: () => S.topAreaShort,
  banners: () => S.carouselAreaShort,
  newsletters: () => S.newslettersAreaShort,
  contents: () => S.textAreaShort,
};

/** The areas of a list, in their order. */
export function areasOf({ relationType, location }: { relationType?: number; location?: number }): AreaType[] {
  if (relationType === ListKind.inCascade) return ['tops', 'contents'];
  const hasFlashNews = relationType === ListKind.ordinary && location === 1;
  return hasFlashNews ? ['tops', 'banners', 'newsletters', 'contents'] : ['tops', 'banners', 'contents'];
}

/** Whether an entry of a cascade is a list of its own: others are only quoted there. */
export const isOwnSubList = (parentId: Id | null, cascade: Id): boolean =>
  parentId !== null && BigInt(parentId) === BigInt(cascade) + 1_000_000n;

/** What the areas of a list have shown last. Each change of the list names the version that it was made on. */
export function knownList() {
  const areas = new Map<AreaType, { version: string; entries: EpmAreas[] }>();
  let latest: string | undefined;
  return {
    learn(area: AreaType, pages: EpmAreaListModel[], entries: EpmAreas[]): void {
      // When others have changed the list between two pages, a change of their rows is to be refused.
      areas.set(area, { version: pages[0]?.version ?? '', entries });
      if (pages.length > 0) latest = pages.at(-1)?.version ?? '';
    },
    in: (area: AreaType) => areas.get(area) ?? { version: '', entries: [] },
    /** The newest that any area has told; undefined before the first answer. */
    version: () => latest,
  };
}
export type Known = ReturnType<typeof knownList>;

export const entriesIn = (page: EpmAreaListModel, type: AreaType): EpmAreas[] => page[type]?.datas ?? [];
