import { type Call, Refusal } from '../endpoint';
import { now } from '../time';
import type { Piece } from './pieces';
import { type Place, placeCalled } from './places';
import { mustBePublished, type Publication } from './publications';

/** The areas of a list: 4 on top, 3 the carousel, 7 the flash news, 5 the body. */
export const areas = { tops: 4, banners: 3, newsletters: 7, contents: 5 } as const;
export type Area = (typeof areas)[keyof typeof areas];

/** A publication in an area of a list. */
export type Entry = {
  id: number;
  list: Place;
  area: Area;
  publication: Publication;
  /** The piece as this list shows it. */
  content: Piece;
  /** The entry with the highest value comes first. */
  order: bigint;
  isHidden: boolean;
  updated_at: number;
};

/** The areas to which publications can be added. The bodies of cascades and quoting lists are filled in other ways. */
export function areasOf({ type, relation_type, hasFlashNews, parent }: Place): readonly Area[] {
  if (relation_type === 1) return [];
  if (relation_type > 1) return [4, 3];
  if (type === 'list' && parent?.type === 'list') return [4, 5];
  return hasFlashNews ? [4, 3, 7, 5] : [4, 3, 5];
}

/** The only series of manuscripts that a list accepts, or "blank" if it accepts all. */
export const columnsOf = ({ alias }: Place): string => ({ 视频: 'video', 直播: 'live' })[alias] ?? 'blank';

/** Returns the list with this id. Throws if it has changed since the app has loaded this `version`. */
export function listCalled({ newsroom }: Call, id: number, version = ''): Place {
  const list = placeCalled(newsroom.places, id, 'list', 'column');
  if (version && version !== String(list.version)) throw new Refusal(40009, '频道内容已被他人更新，请刷新后重试');
  return list;
}

function touch(list: Place): void {
  list.version += 1;
  list.updated_at = now();
}

/** Throws if this publication can't be added to this area of the list. */
export function mustFit(publication: Publication, list: Place, area: Area): void {
  mustBePublished(publication);
  if (!areasOf(list).includes(area)) throw new Refusal(40010, '该频道没有此区域');
  if (![publication.content.series, 'blank'].includes(columnsOf(list))) throw new Refusal(40010, '稿件类型与频道不符');
}

/** Adds a publication at the top of an area. */
export function enter({ newsroom }: Pick<Call, 'newsroom'>, publication: Publication, list: Place, area: Area): void {
  const [id, order] = [newsroom.newId(), BigInt(Date.now()) * 1_000_000n + BigInt(newsroom.entries.length)];
  const entry = { id, list, area, publication, content: publication.content, order, isHidden: false };
  newsroom.entries.push({ ...entry, updated_at: now() });
  touch(list);
}

/** Removes entries from their lists. */
export function leave({ newsroom: { entries } }: Call, shouldLeave: (entry: Entry) => boolean): void {
  for (const entry of entries.filter(shouldLeave)) {
    entries.splice(entries.indexOf(entry), 1);
    touch(entry.list);
  }
}

export function hide({ newsroom }: Call, list: Place, id: number, isHidden: boolean): void {
  const entry = newsroom.entries.find((one) => one.id === id && one.list === list);
  if (!entry) throw new Refusal(40004, '稿件已不在该频道中');
  entry.isHidden = isHidden;
  touch(list);
}
