import type { Data } from '~/core/src/models/content/my_file_list_model';

export type OfficeKind = 'word' | 'sheet' | 'slides';

const endings: Record<string, OfficeKind | undefined> = { docx: 'word', xlsx: 'sheet', xls: 'sheet', pptx: 'slides' };
/** Old formats, which cannot be shown. */
const unreadable = ['doc', 'ppt'];
const catalogs: Record<string, OfficeKind> = { officedoc: 'word', officeexcel: 'sheet', officeppt: 'slides' };

/** The ending of the address determines the kind, or the catalog if there is no ending, as in the addresses of uploads. */
export function officeKindOf({ url, catalog }: Pick<Data, 'url' | 'catalog'>): OfficeKind | undefined {
  const ending = /\.(\w+)$/.exec(url?.split(/[?#]/)[0] ?? '')?.[1]?.toLowerCase() ?? '';
  if (unreadable.includes(ending)) return undefined;
  return endings[ending] ?? catalogs[catalog ?? ''];
}
