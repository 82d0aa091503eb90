import type { EpmAreaListModel, EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { Id } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';

export type AreaType = 'tops' | 'banners' | 'newsletters' | 'contents';

export const areaTitles: Record<AreaType, () => string> = {
  tops: () => S.topAreaShort,
  banners: () => S.carouselAreaShort,
  newsletters: () => S.newslettersAreaShort,
  contents: () => S.textAreaShort,
};

/** Kinds of publish lists. A list inside a cascade is no kind of the platform's: the page of the cascade opens it as such. */
export const ListKind = { ordinary: 0, link: 1, quoting: 2, cascade: 3, inCascade: -1 } as const;

/** The areas of a list, in their order. */
export function areasOf({ relationType, location }: { relationType?: number; location?: number }): AreaType[] {
  if (relationType === ListKind.inCascade) return ['tops', 'contents'];
  const hasFlashNews = relationType === ListKind.ordinary && location === 1;
  return hasFlashNews ? ['tops', 'banners', 'newsletters', 'contents'] : ['tops', 'banners', 'contents'];
}

/** Whether an entry of a cascade is a list of its own: others are only quoted there. */
export const isOwnSubList = (parentId: Id | null, cascade: Id): boolean =>
  parentId !== null && BigInt(parentId) === BigInt(cascade) + 1_000_000n;

/** What is known last of a list, whichever of its areas has told it: for who adds something. */
export function knownList() {
  let version: string | undefined;
  const entries: Partial<Record<AreaType, EpmAreas[]>> = {};
  return {
    version: () => version,
    entriesIn: (area: AreaType) => entries[area] ?? [],
    learn(area: AreaType, pages: EpmAreaListModel[], rows: EpmAreas[]): void {
      entries[area] = rows;
      const latest = pages.at(-1);
      if (latest) version = latest.version ?? '';
    },
  };
}
export type Known = ReturnType<typeof knownList>;

export const entriesIn = (page: EpmAreaListModel, type: AreaType): EpmAreas[] => page[type]?.datas ?? [];
