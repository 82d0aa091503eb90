/*
 * Fills a repository with folders, files, manuscripts, articles and submitted pieces, all in one
 * flat array where `folder` points to the parent. Folders come first because later pieces find
 * theirs by name. The index ranges keep an owner's ids apart: folders from 0, files from 1000,
 * articles from 3900, manuscripts from 4000. `fillFolder` instead extends an existing repository
 * with new ids.
 */
import type { Newsroom } from './newsroom';
import type { Person } from './people';
import { pick } from './pick';
import { newPiece, type Piece } from './pieces';
import { type FileKind, files, hoursAgo, numbered, sampleFile } from './sample_files';
import { sampleArticles } from './sample_html';
import { sampleManuscript } from './sample_texts';
import { sampleTitle } from './topics';

/** The folders in each repository, indented by two spaces for each level. */
const folders = `
素材
  现场图片
  采访录音
  视频
在写的稿件
  专题
已交稿
部门文件`;

const series =
  'imagetext imagetext atlas imagetext video imagetext h5 svideo imagetext link live imagetext booklink'.split(' ');
const homes = ['', '', '在写的稿件', '已交稿', '专题', '已交稿'];
const tags = ['', '民生', '', '深度 民生', '要闻'];

/** Everything in a person's repository, including the pieces that they have submitted. */
export function samplePieces(owner: Person, submitted: Piece[]): Piece[] {
  const pieces: Piece[] = [];
  // Looks only among the pieces added so far, so a folder must precede its contents. An empty or
  // unknown name leaves `folder` undefined. Folder names must be unique, as the first match wins.
  const add = (piece: Piece, home: string | undefined): void => {
    piece.folder = pieces.find((one) => one.catalog === 'folder' && one.alias === home);
    pieces.push(piece);
  };
  const path: string[] = [];
  for (const line of folders.trim().split('\n')) {
    const depth = line.search(/\S/) / 2;
    // Drops the names at this depth and below before adding the new one. After 素材 and 视频, the line
    // 在写的稿件 has depth 0 and leaves only itself, so 专题 at depth 1 finds it as parent in `path[0]`.
    path.splice(depth, path.length, line.trim());
    const given = { catalog: 'folder', alias: line.trim() } as const;
    add(newPiece(numbered(owner, pieces.length), owner, hoursAgo(30 + pieces.length * 70), given), path[depth - 1]);
  }
  for (const [kind, { home, count }] of Object.entries(files))
    for (let index = 0; index < count; index += 1) add(sampleFile(owner, kind as FileKind, index), home);
  for (let index = 0; index < 180; index += 1) {
    const piece = newPiece(numbered(owner, 4000 + index), owner, hoursAgo(1 + index * 7), {
      alias: sampleTitle(owner.id + index * 3),
      tags: pick(tags, index),
      ...sampleManuscript(owner, pick(series, index), index),
    });
    piece.isFavourite = index % 9 === 4;
    add(piece, pick(homes, index));
  }
  for (const [index, { payload, ...given }] of sampleArticles.entries()) {
    const text = { payload, brief: '', style: '' };
    const article = { catalog: 'doc', series: 'imagetext', text: () => text, ...given } as const;
    add(newPiece(numbered(owner, 3900 + index), owner, hoursAgo(30), article), undefined);
  }
  // These are the given objects, not copies, so their `folder` changes for every other holder too.
  for (const piece of submitted) add(piece, '已交稿');
  return pieces;
}

/** For tests of long lists: adds a folder with this number of manuscripts to a repository. */
export function fillFolder(newsroom: Newsroom, owner: Person, alias: string, count: number): Piece {
  const folder = newPiece(newsroom.newId(), owner, hoursAgo(0), { catalog: 'folder', alias });
  const manuscripts = Array.from({ length: count }, (_, index) => {
    const given = {
      alias: `${index + 1} ${sampleTitle(index)}`,
      folder,
      ...sampleManuscript(owner, 'imagetext', index),
    };
    // Dividing by 60 sets the manuscripts one minute apart: index 90 is an hour and a half old.
    return newPiece(newsroom.newId(), owner, hoursAgo(index / 60), given);
  });
  newsroom.piecesOf(owner).push(folder, ...manuscripts);
  return folder;
}
