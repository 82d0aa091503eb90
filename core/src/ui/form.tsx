import type { ReactNode } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AboveKeyboard } from './above_keyboard';

/** On iOS the scroller makes room by itself. */
const Place = Platform.OS === 'android' ? AboveKeyboard : View;

/** A page's fields. They scroll while the keyboard leaves too little room; a tap beside them closes the keyboard. */
export function Form({ children }: { children: ReactNode }) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  return (
    <Place style={s.place}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[s.content, { paddingBottom: bottom }]}
      >
        {children}
      </ScrollView>
    </Place>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  place: { flex: 1, backgroundColor: colors.page },
  content: { flexGrow: 1 },
}));
