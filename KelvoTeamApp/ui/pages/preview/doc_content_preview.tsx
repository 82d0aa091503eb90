import { View } from 'react-native';
import { useLook } from '~/core/src/theme/look';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { previewOf } from './manuscript_preview';
import { PreviewBar } from './preview_bar';
import { ManuscriptReader } from './readers/manuscript_reader';

/** Previews a manuscript as readers will see it. */
export default function DocContentPreview({ hashId, title, format }: PageProps<'/doc-content-preview'>) {
  const { colors } = useLook();
  return (
    <View style={{ flex: 1, backgroundColor: colors.page }}>
      <PreviewBar title={title} isShowLine />
      <ManuscriptReader find={() => previewOf(hashId ?? '', format)} />
    </View>
  );
}
