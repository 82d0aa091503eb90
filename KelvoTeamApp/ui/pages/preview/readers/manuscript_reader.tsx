import { BaseInappWebviewWidget } from '~/KelvoTeamApp/ui/components/webview/base_inappwebview_widget';
import { type Finding, Found } from './found';

/** Finds the address of a preview, and shows the page. */
export const ManuscriptReader = ({
  find,
  mediaNeedsTap,
}: {
  find: () => Promise<Finding<string>>;
  mediaNeedsTap?: boolean;
}) => <Found find={find}>{(url) => <BaseInappWebviewWidget url={url} mediaNeedsTap={mediaNeedsTap} />}</Found>;
