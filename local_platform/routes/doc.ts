import { type Endpoint, endpoint, Refusal } from '../endpoint';
import { scene } from '../newsroom/addresses';
import { documentOf, hashOf as hashOfApproval } from '../newsroom/documents';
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
type Manuscript = {
  alias?: string | undefined;
  title?: string | undefined;
  payload: string;
  style?: string | undefined;
  brief?: string | undefined;
};

/** What a saved manuscript changes; what was not sent stays. */
const textOf = ({ alias, title, payload, style, brief }: Manuscript) => ({
  alias: alias ?? title ?? '',
  payload,
  ...(style !== undefined && { style }),
  ...(brief !== undefined && { brief }),
});

const ownPiece = (newsroom: Newsroom, person: Person, hashid: string): Piece | undefined =>
  newsroom.piecesOf(person).find((piece) => hashOf(piece) === hashid && !isGone(piece));

/** Manuscripts: reading, creating and changing them, and registering files that were uploaded. */
export const doc = {
  'GET doc/new/{hashid}': endpoint({ hashid: 'text' }, ({ hashid }, { newsroom, person }) => {
    const piece = ownPiece(newsroom, person, hashid);
    if (piece) return manuscriptReply(piece);
    const approval = newsroom.approvals.find((one) => hashOfApproval(one) === hashid);
    return approval ? documentOf(approval) : {};
  }),
  'GET doc/redirect/{hashid}': endpoint({ hashid: 'text' }, ({ hashid }, { newsroom, person }) => {
    const piece = ownPiece(newsroom, person, hashid);
    return piece && ['link', 'booklink', 'h5'].includes(piece.series) ? JSON.parse(piece.payload).real_url : '';
  }),
  'POST doc/add': endpoint(manuscript, ({ series, directory_id, ...given }, call) => {
    const folder = folderCalled(call, directory_id);
    return manuscriptReply(create(call, { catalog: 'doc', series, folder, ...textOf(given) }));
  }),
  'POST doc/update/{hashid}': endpoint({ ...manuscript, hashid: 'text' }, ({ hashid, ...given }, call) => {
    const piece = ownPiece(call.newsroom, call.person, hashid);
    if (!piece) throw new Refusal(40004, '稿件不存在或已被删除');
    save(call, piece, textOf(given));
  }),
  'POST publish/media/add': endpoint(
    { alias: 'text', catalog: 'text', directory_id: 'int', repository_id: 'int', size: 'int', url: 'text' },
    ({ directory_id, repository_id, ...file }, call) => {
      const catalog = file.catalog as Piece['catalog'];
      const thumb = catalog === 'image' ? file.url : scene(file.size);
      return fileReply(create(call, { ...file, catalog, thumb, folder: folderCalled(call, directory_id) }));
    },
  ),
} satisfies Record<string, Endpoint>;
