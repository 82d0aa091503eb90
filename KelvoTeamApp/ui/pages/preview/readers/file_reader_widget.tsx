import type { Data } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { DocumentReader } from './document_reader';
import { Status } from './found';
import { OfficeView } from './office/office_view';
import { officeKindOf } from './office_kind';

/** Shows an office document: text, workbook or slides. */
export function FileReaderWidget({ item }: { item: Data }) {
  const kind = officeKindOf(item);
  if (!kind) return <Status text={S.nonsupportFilePreview} />;
  return <DocumentReader url={item.url}>{(path) => <OfficeView kind={kind} path={path} />}</DocumentReader>;
}
