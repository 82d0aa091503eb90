import type { ReactNode } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AboveKeyboard } from '~/core/src/ui/above_keyboard';

/** On iOS the scroller makes room by itself. */
const Page = Platform.OS === 'android' ? AboveKeyboard : View;

/** A page of fields. It scrolls while the keyboard leaves too little room; a tap beside the fields closes the keyboard. */
export function FormPage({ bar, children }: { bar?: ReactNode; children: ReactNode }) {
  const s = useStyles();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Page style={s.page}>
      {bar}
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[s.content, { paddingTop: bar ? 0 : top, paddingBottom: bottom }]}
      >
        {children}
      </ScrollView>
    </Page>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  content: { flexGrow: 1 },
}));
