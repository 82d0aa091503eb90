import { useNavigationState } from '@react-navigation/native';
import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import { currentPath, preparePage, useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FailedWidget } from '~/core/src/ui/loading/failed_widget';
import { errorReports } from '~/device/system/error_reports';

/** Catches and reports the errors of a page, so that the rest of the app keeps working. */
export class PageBoundary extends Component<{ children: ReactNode }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown): void {
    const text = error instanceof Error ? (error.stack ?? error.message) : String(error);
    errorReports.send('页面出错', [{ page: currentPath() }, { error: text }]);
  }

  retry = async (): Promise<void> => {
    await preparePage(currentPath());
    this.setState({ failed: false });
  };

  override render(): ReactNode {
    return this.state.failed ? <FailedPage onRetry={this.retry} /> : this.props.children;
  }
}

/** Shown instead of a page that has failed. */
export function FailedPage({ onRetry }: { onRetry: () => void }) {
  const s = useStyles();
  const close = useClose();
  const canPop = useNavigationState(({ routes }) => routes.length > 1);
  const leave = canPop ? () => close() : undefined;
  const text = `其他页面不受影响，可以${leave ? '返回或' : ''}重试`;
  return (
    <View style={s.page}>
      <FailedWidget title="页面出错了" text={text} onLeave={leave} top={0} onRetry={onRetry} />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, justifyContent: 'center', backgroundColor: colors.page },
}));
