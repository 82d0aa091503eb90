import { now } from '../time';
import { sampleAudio, sampleVideo, scene } from './addresses';
import type { Person } from './people';
import { pick } from './pick';
import { newPiece, type Piece } from './pieces';
import { sampleText } from './sample_texts';
import { sampleTitle } from './topics';

/** The folders that everybody begins with, two blanks for each level. */
const folders = `
素材
  现场图片
  采访录音
  视频
在写的稿件
  专题
已交稿
部门文件`;

/** What lies where, how often, and how it is called; "#" stands for a number. */
const files = [
  ['image', '现场图片', 60, 'DSC_#.jpg'],
  ['video', '视频', 12, '现场视频#.webm'],
  ['audio', '采访录音', 12, '采访录音_#.wav'],
] as const;

const series = [
  'imagetext',
  'imagetext',
  'atlas',
  'imagetext',
  'video',
  'imagetext',
  'h5',
  'svideo',
  'imagetext',
  'link',
];
const homes = ['', '', '在写的稿件', '已交稿', '专题', '已交稿'];
const addresses = { video: sampleVideo, audio: sampleAudio };

/** The repository of one person. A thing always has the same number, so that its address outlives a restart. */
export function samplePieces(owner: Person): Piece[] {
  const pieces: Piece[] = [];
  const add = (hours: number, given: Parameters<typeof newPiece>[3]): Piece => {
    const piece = newPiece(owner.id * 10_000 + pieces.length, owner, Math.floor(now() - hours * 3600), given);
    pieces.push(piece);
    return piece;
  };
  const called = (alias: string) => pieces.find((one) => one.alias === alias);

  const path: Piece[] = [];
  for (const line of folders.trim().split('\n')) {
    const depth = line.search(/\S/) / 2;
    path.splice(depth, path.length, add(200 * 24, { catalog: 'folder', alias: line.trim(), folder: path[depth - 1] }));
  }
  for (const [catalog, home, count, name] of files)
    for (let index = 0; index < count; index += 1) {
      const url = catalog === 'image' ? scene(owner.id + index) : addresses[catalog];
      const alias = name.replace('#', String(1000 + index * 7));
      add(5 + index * 9, { catalog, alias, folder: called(home), url, thumb: scene(owner.id + index), size: 420_000 });
    }
  const [pictures, films] = ['image', 'video'].map((kind) => pieces.filter((one) => one.catalog === kind));
  for (let index = 0; index < 180; index += 1) {
    const kind = pick(series, index);
    const some = (pictures ?? []).slice(index % 50).slice(0, (kind === 'atlas' ? 3 : 0) + (index % 6));
    const text = sampleText(kind, index, some, pick(films ?? [], index));
    const alias = sampleTitle(owner.id + index * 3);
    const piece = add(1 + index * 7, { catalog: 'doc', alias, folder: called(pick(homes, index)), ...text });
    Object.assign(piece, { tags: pick(['', '民生', '', '深度 民生', '要闻'], index), isFavourite: index % 9 === 4 });
  }
  return pieces;
}
