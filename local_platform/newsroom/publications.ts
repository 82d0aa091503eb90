import { Refusal } from '../endpoint';
import type { Newsroom } from './newsroom';
import type { Person } from './people';
import type { Piece } from './pieces';
import type { Place } from './places';
import type { Settings } from './settings';

/** A piece that was submitted to a library. */
export type Publication = {
  id: number;
  source: Piece;
  /** A copy of the piece as it was submitted, without the author's later changes. */
  content: Piece;
  library: Place;
  /** Undefined for files and for items of official accounts. */
  category: Place | undefined;
  /** 14 waits for its approval, 15 and 19 published, 16 withdrawn, 17 rejected or revoked */
  state: 14 | 15 | 16 | 17 | 19;
  /** True if it is only a reference to another publication. */
  isReference: boolean;
  submitted_at: number;
  updated_at: number;
  withdrawn?: { by: Person; at: number; isDeleted: boolean };
};

export const isPublished = ({ state }: Publication): boolean => state === 15 || state === 19;

/** Returns a copy of the piece with these settings, named by their title. */
export const withSettings = (piece: Piece, settings: Partial<Settings> | undefined): Piece => ({
  ...piece,
  alias: settings?.title ?? piece.alias,
  settings: { ...piece.settings, ...settings },
});

/** Throws if a publication still waits for its approval: until then it can't be added to other places. */
export function mustBePublished(publication: Publication): void {
  if (!isPublished(publication)) throw new Refusal(40010, '稿件尚未发布');
}

/** Creates a publication from a copy of a piece. */
export const publicationOf = (
  source: Piece,
  { id, at, ...filing }: { id: number; at: number; library: Place; category: Place | undefined },
): Publication => ({
  id,
  source,
  content: {
    ...withSettings(source, source.settings),
    log: [
      { act: 'submit', who: source.owner, data: `提交至：${(filing.category ?? filing.library).alias}`, at },
      ...source.log,
    ],
  },
  ...filing,
  state: 14,
  isReference: false,
  submitted_at: at,
  updated_at: at,
});

/** Returns the publication with this id, also if it was withdrawn or deleted. */
export function publicationCalled({ publications }: Newsroom, id: number): Publication {
  const publication = publications.find((one) => one.id === id);
  if (!publication) throw new Refusal(40004, '稿件不存在或已被删除');
  return publication;
}

/** The same for a change. Throws if the publication was withdrawn, rejected or deleted: these can only be read. */
export function publicationToChange(newsroom: Newsroom, id: number): Publication {
  const publication = publicationCalled(newsroom, id);
  if ([16, 17].includes(publication.state)) throw new Refusal(40004, '稿件已被撤回或删除');
  return publication;
}
