import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '~/core/src/theme/make_styles';

/** A page of fields. It scrolls while the keyboard leaves too little room; a tap beside the fields closes the keyboard. */
export function FormPage({ bar, children }: { bar?: ReactNode; children: ReactNode }) {
  const s = useStyles();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === 'android'} style={s.page}>
      {bar}
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[s.content, { paddingTop: bar ? 0 : top, paddingBottom: bottom }]}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  content: { flexGrow: 1 },
}));
