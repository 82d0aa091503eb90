import { addressOf, sampleVideo } from './addresses';
import { pick } from './pick';
import { fileReply } from './piece_replies';
import type { Piece, Text } from './pieces';
import { paragraphs } from './topics';

/** The covers of a manuscript, in one of the forms that readers know. */
export function coverOf(pictures: Piece[], isUpright = false): string {
  const [model, alias, count] = isUpright
    ? [5, '竖图', 1]
    : pictures.length > 2
      ? [1, '三图', 3]
      : pictures.length > 0
        ? [2, '大图', 1]
        : [4, '无图', 0];
  const data = pictures.slice(0, count).map(({ id, url, thumb }) => ({ id, url, thumb }));
  return JSON.stringify({ data, model, alias, banner_url: '', pc_banner_url: '' });
}

const article = (seed: number, pictures: Piece[]): string =>
  paragraphs
    .map((_, index) => {
      const [picture] = pictures.slice(index, index + 1);
      return `<p>${pick(paragraphs, seed + index)}</p>${picture ? `<p><img src="${picture.url}"></p>` : ''}`;
    })
    .join('');

/** What a manuscript of this series says; the seed gives another one each time. */
export function sampleText(series: string, seed: number, pictures: Piece[], film?: Piece): Text {
  const brief = `<p>${pick(paragraphs, seed)}</p>`;
  const given = { series, brief: '', style: coverOf(pictures, series === 'svideo'), doc_source: 0 };
  const link = { real_url: addressOf('vindrelh5/help.html'), source: '青澜日报' };
  switch (series) {
    case 'atlas':
      return { ...given, brief, payload: JSON.stringify(pictures.map(fileReply)) };
    case 'video':
    case 'svideo':
      return { ...given, brief, payload: JSON.stringify(film ? fileReply(film) : { url: sampleVideo }) };
    case 'link':
    case 'booklink':
    case 'h5':
      return { ...given, payload: JSON.stringify(link) };
    default:
      return { ...given, payload: article(seed, pictures) };
  }
}
