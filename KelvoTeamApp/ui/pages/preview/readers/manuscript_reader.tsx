import { BaseInappWebviewWidget } from '~/KelvoTeamApp/ui/components/webview/base_inappwebview_widget';
import { type Finding, Found } from './found';

/** The page that shows a manuscript, once its address is found. */
export const ManuscriptReader = ({
  find,
  mediaNeedsTap,
}: {
  find: () => Promise<Finding<string>>;
  mediaNeedsTap?: boolean;
}) => <Found find={find}>{(url) => <BaseInappWebviewWidget url={url} mediaNeedsTap={mediaNeedsTap} />}</Found>;
