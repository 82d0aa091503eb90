import { createContext, type ReactNode, type RefObject, use, useEffect, useEffectEvent, useRef } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AboveKeyboard } from '~/core/src/ui/pages/above_keyboard';
import { Ground } from './ground';

/** On iOS the scroll view makes room for the keyboard by itself. */
const Place = Platform.OS === 'android' ? AboveKeyboard : View;

const Reveal = createContext((_row: View): void => {});

/**
 * Returns a ref for a row of a form. When `reason` changes to a truthy value, the form scrolls to the row, after `delay`
 * milliseconds.
 */
export function useRevealed(reason: unknown, delay = 0): RefObject<View | null> {
  const row = useRef<View>(null);
  const reveal = use(Reveal);
  const show = useEffectEvent(() => row.current && reveal(row.current));
  useEffect(() => {
    if (!reason) return;
    const timer = setTimeout(() => show(), delay);
    return () => clearTimeout(timer);
  }, [reason, delay]);
  return row;
}

/** The fields of a page. They can be scrolled above the keyboard. A tap outside the fields closes the keyboard. */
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
