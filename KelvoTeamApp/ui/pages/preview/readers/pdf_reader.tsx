import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { PdfView } from '~/device/media/pdf_view';
import { files } from '~/device/storage/files';
import { DocumentReader } from './document_reader';
import { Status } from './found';

/** Downloads and shows a PDF. */
export const PDFViewerCachedFromUrl = ({ url }: { url: string | null }) => (
  <DocumentReader url={url}>{(path) => <Pages path={path} />}</DocumentReader>
);

function Pages({ path }: { path: string }) {
  const [address, setAddress] = useState<string>();
  const [isUnreadable, setUnreadable] = useState(false);
  useEffect(() => void files.address('temporary', path).then(setAddress), [path]);
  if (isUnreadable) return <Status text={S.nonsupportFilePreview} />;
  return (
    <View style={styles.page}>
      {address ? <PdfView address={address} onError={() => setUnreadable(true)} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
