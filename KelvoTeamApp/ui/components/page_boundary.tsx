import { Component, type ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { errorReports } from '~/device/error_reports';
import { Application } from '~/KelvoTeamApp/routers/application';

/** Keeps a page that fails from taking the app with it: the failure is reported, and the page offers a way back. */
export class PageBoundary extends Component<{ children: ReactNode }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: Error): void {
    errorReports.send('页面出错', [{ page: Application.current() }, { error: `${error.name}: ${error.message}` }]);
  }

  override render(): ReactNode {
    return this.state.failed ? <Failed onRetry={() => this.setState({ failed: false })} /> : this.props.children;
  }
}

function Failed({ onRetry }: { onRetry: () => void }) {
  const s = useStyles();
  const leave = () => (Application.current() === '/' ? onRetry() : Application.pop());
  return (
    <View style={s.page}>
      <Text>抱歉，页面出错了</Text>
      <Pressable role="button" hitSlop={12} onPress={leave}>
        <Text style={s.back}>返回</Text>
      </Pressable>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: px(16), backgroundColor: colors.page },
  back: { color: colors.secondaryVariant },
}));
