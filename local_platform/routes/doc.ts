/*
 * Reads, creates and updates manuscripts, and registers uploaded files as pieces. Reading accepts
 * the hash id of a publication or of the person's own piece, while updating looks only among the
 * person's own pieces. Creating and saving are left to the newsroom's functions; the handlers here
 * fill in missing fields and resolve the folder first.
 */
import { type Endpoint, endpoint, type OwnCall, Refusal } from '../endpoint';
import { scene } from '../newsroom/addresses';
import type { Newsroom } from '../newsroom/newsroom';
import type { Person } from '../newsroom/people';
import { fileReply, manuscriptReply } from '../newsroom/piece_replies';
import { create, folderCalled, hashOf, isGone, type Piece, save } from '../newsroom/pieces';

const manuscript = {
  series: 'text',
  directory_id: 'int',
  repository_id: 'int',
  payload: 'text',
  alias: 'text?',
  title: 'text?',
  style: 'text?',
  brief: 'text?',
} as const;
/**
 * A piece that is gone counts as not found, so it can be neither read nor updated through its hash
 * id.
 */
const ownPiece = (newsroom: Newsroom, person: Person, hashid: string): Piece | undefined =>
  newsroom.piecesOf(person).find((piece) => hashOf(piece) === hashid && !isGone(piece));

/** Returns the publication with this hash id, or the person's own manuscript. */
function readable({ newsroom, person }: OwnCall, hashid: string): Piece | undefined {
  // Publications are searched first and win over an own piece with the same hash. The content is
  // spread into a new object so that the reply can carry the publication's id without changing the
  // content's own.
  const publication = newsroom.publications.find((one) => hashOf(one) === hashid);
  return publication ? { ...publication.content, id: publication.id } : ownPiece(newsroom, person, hashid);
}

/** Manuscripts: reading, creating and changing them, and registering files that were uploaded. */
export const doc = {
  'GET doc/new/{hashid}': endpoint({ hashid: 'text' }, ({ hashid }, call) => {
    // An unknown hash id gives an empty object instead of a refusal.
    const piece = readable(call, hashid);
    return piece ? manuscriptReply(piece) : {};
  }),
  /** The address that a link or an H5 manuscript opens. */
  'GET doc/redirect/{hashid}': endpoint({ hashid: 'text' }, ({ hashid }, call) => {
    const piece = readable(call, hashid);
    // The series is tested before the payload is parsed, because only for these three is it
    // treated as JSON with a real_url. Other series and unknown ids give an empty string.
    return piece && ['link', 'booklink', 'h5'].includes(piece.series) ? JSON.parse(piece.text().payload).real_url : '';
  }),
  'POST doc/add': endpoint(manuscript, ({ series, directory_id, alias, title, payload, style, brief }, call) => {
    const text = { payload, style: style ?? '', brief: brief ?? '' };
    // The title stands in only when the alias is missing; an alias sent as an empty string is
    // kept.
    const piece = { series, alias: alias ?? title ?? '', text: () => text, folder: folderCalled(call, directory_id) };
    return manuscriptReply(create(call, { catalog: 'doc', ...piece }));
  }),
  'POST doc/update/{hashid}': endpoint({ ...manuscript, hashid: 'text' }, ({ hashid, ...given }, call) => {
    const piece = ownPiece(call.newsroom, call.person, hashid);
    if (!piece) throw new Refusal(40004, '稿件不存在或已被删除');
    // A style or brief left out of the request keeps its present value. The name doesn't: without
    // alias and title it becomes empty.
    const { payload, style = piece.text().style, brief = piece.text().brief } = given;
    save(call, piece, given.alias ?? given.title ?? '', { payload, style, brief });
  }),
  'POST publish/media/add': endpoint(
    { alias: 'text', catalog: 'text', directory_id: 'int', repository_id: 'int', size: 'int', url: 'text' },
    ({ directory_id, repository_id, ...file }, call) => {
      // For pictures in an article the app sends their MIME type.
      const catalog = file.catalog.split('/')[0] as Piece['catalog'];
      // A type such as 'image/png' has just been cut to 'image', so the picture serves as its own
      // thumbnail. Other files get a scene chosen by their size.
      const thumb = catalog === 'image' ? file.url : scene(file.size);
      return fileReply(create(call, { ...file, catalog, thumb, folder: folderCalled(call, directory_id) }));
    },
  ),
} satisfies Record<string, Endpoint>;
