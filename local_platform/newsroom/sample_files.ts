import { now } from '../time';
import { sampleAudio, sampleVideo, scene } from './addresses';
import type { Person } from './people';
import { newPiece, type Piece } from './pieces';

/** What lies where, how much of it, and how it is called; "#" stands for a number. */
export const files = {
  image: { home: '现场图片', first: 1000, count: 60, name: 'DSC_#.jpg' },
  video: { home: '视频', first: 2000, count: 12, name: '现场视频#.webm' },
  audio: { home: '采访录音', first: 3000, count: 12, name: '采访录音_#.wav' },
} as const;
export type FileKind = keyof typeof files;

/** Things of a sample repository have the same number in each newsroom, so that addresses outlive a restart. */
export const numbered = (owner: Person, index: number): number => owner.id * 10_000 + index;
export const hoursAgo = (hours: number): number => Math.floor(now() - hours * 3600);

/** A file that everybody has in their repository, where the same index is the same file. */
export function sampleFile(owner: Person, catalog: FileKind, index: number): Piece {
  const { first, count, name } = files[catalog];
  const place = index % count;
  const picture = scene(owner.id + place);
  return newPiece(numbered(owner, first + place), owner, hoursAgo(5 + place * 9), {
    catalog,
    alias: name.replace('#', String(1000 + place * 7)),
    url: { image: picture, video: sampleVideo, audio: sampleAudio }[catalog],
    thumb: picture,
    size: 420_000,
  });
}
