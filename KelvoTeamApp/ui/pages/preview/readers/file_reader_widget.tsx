import type { Data } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { DocumentReader } from './document_reader';
import { Status } from './found';
import { type OfficeKind, OfficeView } from './office/office_view';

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

/** A text, a table or slides. */
export function FileReaderWidget({ item }: { item: Data }) {
  const kind = officeKindOf(item);
  if (!kind) return <Status text={S.nonsupportFilePreview} />;
  return <DocumentReader url={item.url}>{(place) => <OfficeView kind={kind} place={place} />}</DocumentReader>;
}
