import { now } from '../time';
import { addressOf, sampleAudio, sampleVideo, scene } from './addresses';
import type { Person } from './people';
import { newPiece, type Piece } from './pieces';

const media = (ending: string): string => addressOf(`media/sample.${ending}`);

/** The sample files of each kind: folder, first id, number of files, and their names with "#" for a number. */
export const files = {
  image: { home: '现场图片', first: 1000, count: 60, name: 'DSC_#.jpg', url: '' },
  video: { home: '视频', first: 2000, count: 12, name: '现场视频#.webm', url: sampleVideo },
  audio: { home: '采访录音', first: 3000, count: 12, name: '采访录音_#.wav', url: sampleAudio },
  officedoc: { home: '部门文件', first: 3100, count: 4, name: '采访提纲#.docx', url: media('docx') },
  officeexcel: { home: '部门文件', first: 3200, count: 4, name: '阅读数据#.xlsx', url: media('xlsx') },
  officeppt: { home: '部门文件', first: 3300, count: 3, name: '选题会#.pptx', url: media('pptx') },
  pdf: { home: '部门文件', first: 3400, count: 3, name: '改版说明#.pdf', url: media('pdf') },
  project: { home: '部门文件', first: 3500, count: 1, name: '版面工程#.zip', url: addressOf('packages/layout.zip') },
} as const;
export type FileKind = keyof typeof files;

/** The id of a sample piece. It is the same after each start of the platform, so that addresses stay valid. */
export const numbered = (owner: Person, index: number): number => owner.id * 10_000 + index;
export const hoursAgo = (hours: number): number => Math.floor(now() - hours * 3600);

/** A sample file in a person's repository. The same index gives the same file. */
export function sampleFile(owner: Person, catalog: FileKind, index: number): Piece {
  const { first, count, name, url } = files[catalog];
  const place = index % count;
  const picture = scene(owner.id + place);
  return newPiece(numbered(owner, first + place), owner, hoursAgo(5 + place * 9), {
    catalog,
    alias: name.replace('#', String(1000 + place * 7)),
    url: url || picture,
    thumb: ['image', 'video'].includes(catalog) ? picture : '',
    size: 420_000,
  });
}
