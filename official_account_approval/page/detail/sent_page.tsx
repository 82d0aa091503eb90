import { DynamicHeightInappwebviewWidget } from '~/core/src/ui/article/dynamic_height_inappwebview_widget';
import type { MpInfo } from '../../request/detail_models';
import { Panel } from '../../widget/panel';
import { addressIn } from './cad_content';

/** The web page of an activity or a questionnaire. */
export const SentPage = ({ title, info }: { title: string; info: MpInfo | null }) => (
  <Panel title={title}>
    <DynamicHeightInappwebviewWidget previewUrl={addressIn(info?.content, 'url')} />
  </Panel>
);
