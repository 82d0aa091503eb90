import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { useInView } from '~/core/src/ui/pages/in_view';
import { useAnnounced } from './use_announced';

/** After so many milliseconds, screen readers say that the user has to wait. */
const LASTING = 1500;

/** A loading sign. Pages use `PageLoadingSign`, which knows whether it is in view. */
export function LoadingSign({ isInView = true, ...look }: ActivityIndicatorProps & { isInView?: boolean }) {
  useAnnounced(S.pleaseWait, isInView, LASTING);
  return <ActivityIndicator accessibilityLabel={S.pleaseWait} {...look} />;
}

export const PageLoadingSign = (look: ActivityIndicatorProps) => <LoadingSign isInView={useInView()} {...look} />;
