import type { Data } from '~/core/src/models/content/my_file_list_model';

export type OfficeKind = 'word' | 'sheet' | 'slides';

const endings: Record<string, OfficeKind | undefined> = { docx: 'word', xlsx: 'sheet', xls: 'sheet', pptx: 'slides' };
/** Old formats, which cannot be shown. */
const unreadable = ['doc', 'ppt'];
const catalogs: Record<string, OfficeKind> = { officedoc: 'word', officeexcel: 'sheet', officeppt: 'slides' };

/** Finds the kind by the ending of the address; the addresses of uploads have none, so for them by the catalog. */
export function officeKindOf({ url, catalog }: Pick<Data, 'url' | 'catalog'>): OfficeKind | undefined {
  const ending = /\.(\w+)$/.exec(url?.split(/[?#]/)[0] ?? '')?.[1]?.toLowerCase() ?? '';
  if (unreadable.includes(ending)) return undefined;
  return endings[ending] ?? catalogs[catalog ?? ''];
}
