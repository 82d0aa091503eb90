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
  /** The piece as it was submitted: what its author changes later stays out of it. */
  content: Piece;
  library: Place;
  /** Where it is filed. Files and what official accounts send have no category. */
  category: Place | undefined;
  /** 14 waits, 15 and 19 stand, 16 was withdrawn, 17 was rejected or revoked */
  state: 14 | 15 | 16 | 17 | 19;
  /** It stands here as a reference to another one. */
  isReference: boolean;
  submitted_at: number;
  updated_at: number;
  withdrawn?: { by: Person; at: number; isDeleted: boolean };
};

export const isStanding = ({ state }: Publication): boolean => state === 15 || state === 19;

/** A piece with other settings, under the title that they give it. */
export const withSettings = (piece: Piece, settings: Partial<Settings> | undefined): Piece => ({
  ...piece,
  alias: settings?.title ?? piece.alias,
  settings: { ...piece.settings, ...settings },
});

/** What still waits for its approval has no further place yet. */
export function mustBePublished(publication: Publication): void {
  if (!isStanding(publication)) throw new Refusal(40010, '稿件尚未发布');
}

/** Takes a copy of a piece, to be filed in this place. */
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

/** The publication with this id, also one that was withdrawn or deleted. */
export function publicationCalled({ publications }: Newsroom, id: number): Publication {
  const publication = publications.find((one) => one.id === id);
  if (!publication) throw new Refusal(40004, '稿件不存在或已被删除');
  return publication;
}

/** The same to be changed or put somewhere: what was withdrawn, rejected or deleted can only be read. */
export function publicationToChange(newsroom: Newsroom, id: number): Publication {
  const publication = publicationCalled(newsroom, id);
  if ([16, 17].includes(publication.state)) throw new Refusal(40004, '稿件已被撤回或删除');
  return publication;
}
