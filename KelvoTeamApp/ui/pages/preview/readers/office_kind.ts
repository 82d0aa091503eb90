import type { Data } from '~/core/src/models/content/my_file_list_model';

export type OfficeKind = 'word' | 'sheet' | 'slides';

const endings: Record<string, OfficeKind | undefined> = { docx: 'word', xlsx: 'sheet', xls: 'sheet', pptx: 'slides' };
/** Older forms, for which there is no reader. */
const unreadable = ['doc', 'ppt'];
const catalogs: Record<string, OfficeKind> = { officedoc: 'word', officeexcel: 'sheet', officeppt: 'slides' };

/** The address names the kind of a file; uploads lie at addresses that don't, and go by their catalog. */
export function officeKindOf({ url, catalog }: Pick<Data, 'url' | 'catalog'>): OfficeKind | undefined {
  const ending = /\.(\w+)$/.exec(url?.split(/[?#]/)[0] ?? '')?.[1]?.toLowerCase() ?? '';
  if (unreadable.includes(ending)) return undefined;
  return endings[ending] ?? catalogs[catalog ?? ''];
}
