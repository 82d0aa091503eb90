import { createContext, type ReactNode, use, useRef } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AboveKeyboard } from '~/core/src/ui/pages/above_keyboard';
import { Ground } from './ground';

/** On iOS the scroller makes room by itself. */
const Place = Platform.OS === 'android' ? AboveKeyboard : View;

const Reveal = createContext((_row: View): void => {});
/** Scrolls the form around a component so that a row of it can be seen. */
export const useReveal = (): ((row: View) => void) => use(Reveal);

/** A page's fields. They scroll while the keyboard leaves too little room; a tap beside them closes the keyboard. */
export function Form({ onTapBeside, children }: { onTapBeside?: () => void; children: ReactNode }) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const reveal = (row: View) => {
    if (content.current) row.measureLayout(content.current, (_, y) => scroller.current?.scrollTo({ y }));
  };
  return (
    <Place style={s.place}>
      <ScrollView
        ref={scroller}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={s.content}
      >
        <Ground ref={content} onTap={onTapBeside} style={[s.content, { paddingBottom: bottom }]}>
          <Reveal value={reveal}>{children}</Reveal>
        </Ground>
      </ScrollView>
    </Place>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  place: { flex: 1, backgroundColor: colors.page },
  content: { flexGrow: 1 },
}));
