import { addressOf, sampleVideo, scene } from './addresses';
import type { Approval } from './approvals';
import { paragraphs } from './topics';

/** The addresses of the pictures that a manuscript shows. */
const picturesOf = ({ id, pictures }: Approval): string[] =>
  Array.from({ length: pictures }, (_, index) => scene(id + index * 7));

export const hashOf = ({ id }: Approval): string => `m${id.toString(36)}`;

const series: Partial<Record<Approval['kind'], string>> = { img: 'atlas', video: 'video', live: 'live', h5: 'h5' };
export const seriesOf = ({ kind }: Approval): string => series[kind] ?? 'imagetext';

/** A file of the media library as manuscripts hold it. */
const media = (url: string, catalog: string, index: number) => ({
  id: index + 1,
  url,
  thumb: catalog === 'image' ? url : scene(index),
  alias: `素材${index + 1}`,
  catalog,
  brief: '',
  created_at: '2024-03-05T10:15:00+08:00',
  size: 420_000,
});

function payloadOf(approval: Approval, html: string): string {
  const pictures = picturesOf(approval).map((url, index) => media(url, 'image', index));
  if (approval.kind === 'img') return JSON.stringify(pictures);
  if (approval.kind === 'video') return JSON.stringify(media(sampleVideo, 'video', approval.id));
  if (approval.kind === 'h5')
    return JSON.stringify({ real_url: addressOf('vindrelh5/#/privacy-policy'), source: 'link' });
  return html;
}

/** The manuscript under approval, with the keys of both forms in which the app reads it. */
export function documentOf(approval: Approval) {
  const { id, name, starter, created_at } = approval;
  const pictures = picturesOf(approval).map((url) => `<p><img src="${url}"></p>`);
  const html = paragraphs.map((text, index) => `<p>${text}</p>${pictures[index] ?? ''}`).join('');
  return {
    id,
    hashid: hashOf(approval),
    alias: name,
    title: name,
    sub_title: '',
    series: seriesOf(approval),
    style: JSON.stringify({
      alias: approval.pictures ? '三图' : '无图',
      data: picturesOf(approval).map((url) => ({ url })),
    }),
    payload: payloadOf(approval, html),
    payload_html: html,
    brief: approval.kind === 'doc' ? '' : html,
    summary: paragraphs[1],
    keywords: '青澜,民生',
    source: '青澜日报',
    source_url: '',
    author: starter.id,
    author_alias: starter.alias,
    editor: '',
    author_type: 1,
    catalog: 'doc',
    state: 1,
    version: 1,
    directory_id: 0,
    repository_id: starter.repository_id,
    permission: 0,
    star: 0,
    doc_source: 0,
    created_at,
    publish_at: 0,
  };
}
