import { ScrollView } from 'react-native';
import { createStore, type StoreApi, useStore } from 'zustand';
import { openDialog } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog } from '~/core/src/ui/dialogs/dialog';
import { Text } from '~/core/src/ui/text';

export const ProgressTextDialog = {
  /** Shows the progress of a long task. Only `dismiss` closes the dialog; the back button and taps outside do not. */
  show(text: string) {
    const shown = createStore(() => text);
    const { close } = openDialog(<Progress shown={shown} />);
    return { changeText: (next: string): void => shown.setState(next, true), dismiss: close };
  },
};

function Progress({ shown }: { shown: StoreApi<string> }) {
  const s = useStyles();
  const text = useStore(shown);
  return (
    <Dialog barrierDismissible={false} barrierColor="transparent">
      <ScrollView style={s.box} contentContainerStyle={s.inside}>
        <Text accessibilityLiveRegion="polite" style={s.text}>
          {text}
        </Text>
      </ScrollView>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, isDarkMode, colors }) => ({
  box: {
    flexGrow: 0,
    width: px(200),
    borderRadius: px(10),
    backgroundColor: isDarkMode ? colors.surface : colors.veil,
  },
  inside: { paddingVertical: px(30), paddingHorizontal: px(10) },
  text: { color: colors.onFilled, fontSize: px(18), textAlign: 'center' },
}));
