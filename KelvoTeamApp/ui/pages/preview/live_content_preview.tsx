import { useEffect } from 'react';
import { View } from 'react-native';
import { useLook } from '~/core/src/theme/look';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { PreviewBar } from './preview_bar';
import { LiveReaderWidget } from './readers/live_reader_widget';

/** Previews a published live broadcast. */
export default function LiveContentPreview({ edmFileId, pubId }: PageProps<'/doc-live-preview'>) {
  const { colors } = useLook();
  useEffect(() => () => EventBusUtil.fire('liveIjkPlayerClose'), []);
  return (
    <View style={{ flex: 1, backgroundColor: colors.page }}>
      <PreviewBar title="" isShowLine />
      <LiveReaderWidget id={edmFileId} repository_id={pubId} />
    </View>
  );
}
