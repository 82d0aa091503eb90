import type { EpmAreaListModel, EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import { CASCADES, ListKind } from '~/core/src/models/content/enterprise/epm_contentllist_model';
import type { Id } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';

/** An area in the calls that load and change its entries. Submissions name it by its number in `Area`. */
export type AreaType = 'tops' | 'banners' | 'newsletters' | 'contents';

export const areaTitles: Record<AreaType, string> = {
  tops: S.topAreaShort,
  banners: S.carouselAreaShort,
  newsletters: S.newslettersAreaShort,
  contents: S.textAreaShort,
};

/** The areas that the page of a list shows, in the order of their tabs. */
export function shownAreas({ relationType, location }: { relationType?: number; location?: number }): AreaType[] {
  if (relationType === ListKind.inCascade) return ['tops', 'contents'];
  const hasFlashNews = relationType === ListKind.ordinary && location === 1;
  return hasFlashNews ? ['tops', 'banners', 'newsletters', 'contents'] : ['tops', 'banners', 'contents'];
}

/** Whether a list in a cascade belongs to it. Others are quoted from elsewhere. */
export const isOwnSubList = (parentId: Id | null, cascade: Id): boolean =>
  parentId !== null && BigInt(parentId) === BigInt(cascade) + BigInt(CASCADES);

/** Remembers the loaded areas of a list for the pages that add documents, and the version that each change must name. */
export function knownList() {
  const areas = new Map<AreaType, EpmAreas[]>();
  let latest: string | undefined;
  return {
    learn(area: AreaType, pages: EpmAreaListModel[], entries: EpmAreas[]): void {
      areas.set(area, entries);
      if (pages.length > 0) latest = pages.at(-1)?.version ?? '';
    },
    entriesIn: (area: AreaType) => areas.get(area) ?? [],
    /** The version in the latest reply of any area; undefined before the first one. */
    version: () => latest,
  };
}
export type Known = ReturnType<typeof knownList>;

export const entriesIn = (page: EpmAreaListModel, type: AreaType): EpmAreas[] => page[type]?.datas ?? [];
