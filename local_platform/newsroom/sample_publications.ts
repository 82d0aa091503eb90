/*
 * Derives the publication behind a sample approval, and later the list entries that follow from
 * passed approvals. `samplePublication` takes the piece from `source` and the category from
 * `categoryFor`, then sets a state that agrees with the approval. `sampleEntries` reads the
 * finished approvals, so it has to run after them. Its `order` is a BigInt because seconds times a
 * thousand million exceed what a number holds exactly.
 */
import type { Approval } from './approvals';
import type { Entry } from './channels';
import { pick } from './pick';
import { newPiece, type Piece } from './pieces';
import { libraryOf, type Place } from './places';
import { isPublished, type Publication, publicationOf } from './publications';
import { sampleFile } from './sample_files';
import { sampleManuscript } from './sample_texts';
import { paragraphs } from './topics';

const series: Partial<Record<Approval['kind'], string>> = { img: 'atlas', video: 'video', live: 'live', h5: 'h5' };
const files = { img: 'image', video: 'video', audio: 'audio' } as const;

/** The submitted piece: a manuscript, or a file if the approval is for a file. */
function source(index: number, { kind, approval_type, starter, name, created_at }: Subject): Piece {
  const id = 5_000_000 + index;
  if (approval_type === 4 && kind in files) {
    // The sample file only lends its address, picture and size. The piece gets its own id and the
    // approval's name and time, so it is separate from the file in the repository.
    const { catalog, url, thumb, size } = sampleFile(starter, files[kind as keyof typeof files], index);
    return newPiece(id, starter, created_at, { catalog, alias: name, url, thumb, size });
  }
  const settings = { summary: pick(paragraphs, index).slice(0, 28), keywords: '青澜,民生' };
  const manuscript = sampleManuscript(starter, series[kind] ?? 'imagetext', index);
  return newPiece(id, starter, created_at, { alias: name, settings, ...manuscript });
}

type Subject = Pick<Approval, 'name' | 'kind' | 'starter' | 'status' | 'approval_type' | 'place' | 'created_at'>;

/** A publication for a list is already in a category of the same library. */
function categoryFor({ approval_type, place }: Subject, index: number): Place | undefined {
  if (place.type === 'category') return place;
  const categories = libraryOf(place).children.filter((one) => one.type === 'category');
  // Approvals of type 4 and 5 have a library as place and get no category; the publication then
  // stands directly in the library.
  return approval_type === 2 ? pick(categories, index) : undefined;
}

/** The publication of a sample approval. */
export function samplePublication(index: number, subject: Subject): Publication {
  const { approval_type, place, status, starter, created_at } = subject;
  const filing = { library: libraryOf(place), category: categoryFor(subject, index) };
  const publication = publicationOf(source(index, subject), { id: 200_000 + index, at: created_at, ...filing });
  const standing = index % 7 === 0 ? 19 : 15;
  // With type 2 the publication is out already, whatever the list decides. Otherwise the state
  // follows the approval: waiting gives 14, passed gives 15 or 19, and both other ends give 17, as
  // in `conclude`.
  publication.state = approval_type === 2 ? standing : ({ 1: 14, 2: 17, 3: standing, 4: 17 } as const)[status];
  // Replaces the state set above for some passed approvals, such as index 26, as if withdrawn two
  // hours after the start.
  if (filing.category && status === 3 && index % 13 === 0)
    Object.assign(publication, { state: 16, withdrawn: { by: starter, at: created_at + 7200, isDeleted: false } });
  return publication;
}

/** The entries in lists that come from passed approvals. */
export const sampleEntries = (approvals: Approval[]): Entry[] =>
  approvals
    .filter((one) => one.approval_type === 2 && one.status === 3 && isPublished(one.publication))
    .map(({ id, place, area, publication, updated_at }) => ({
      id: 300_000 + id,
      list: place,
      area,
      publication,
      content: publication.content,
      order: BigInt(updated_at) * 1_000_000_000n,
      isHidden: id % 17 === 0,
      updated_at,
    }));
