import { useNavigationState } from '@react-navigation/native';
import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import { currentPath, preparePage, useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { errorReports } from '~/device/error_reports';
import { BackgroundBtn, BorderButton } from './buttons';
import { Text } from './text';

/** Keeps a page that fails from taking the app with it: the failure is reported, and the page offers a way on. */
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

/** Stands in place of what could not be shown. */
export function FailedPage({ onRetry }: { onRetry: () => void }) {
  const s = useStyles();
  const close = useClose();
  const canPop = useNavigationState(({ routes }) => routes.length > 1);
  return (
    <View style={s.page} role="alert">
      <Text style={s.title}>页面出错了</Text>
      <Text style={s.text}>其他页面不受影响，可以{canPop ? '返回或' : ''}重试</Text>
      <View style={s.ways}>
        {canPop ? <BorderButton text="返回" width={112} onPressed={() => close()} /> : null}
        <BackgroundBtn text="重试" width={112} onPressed={onRetry} />
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: px(24), backgroundColor: colors.page },
  title: { ...text.headline1, fontWeight: '600' },
  text: { ...text.bodyText2, marginTop: px(8), color: colors.itemSubTitleColor, textAlign: 'center' },
  ways: { flexDirection: 'row', gap: px(12), marginTop: px(28) },
}));
