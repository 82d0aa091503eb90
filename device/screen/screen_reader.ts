import { type RefObject, useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform, type View } from 'react-native';

/**
 * Has the screen reader say a text, because phones don't read what appears by itself. On iPhones it waits until the reader has
 * finished speaking, and from iOS 17 on neither the sound of a tap nor a change of the focus cuts it off.
 */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority: 'high' });

let pressed: View | null = null;
/** Remembers the control that was pressed last. */
export function notePressed(control: View | null): void {
  pressed = control;
}

/** Android's readers say the first text of what has appeared, and go to its first control. React Native's types lack this event. */
const APPEARED = Platform.OS === 'ios' ? 'focus' : ('windowStateChange' as 'focus');
/** Milliseconds until a dialog has appeared. Before that, readers don't find its content. */
const OPENING = 300;

const tell = (view: View | null, event: 'focus') => view && AccessibilityInfo.sendAccessibilityEvent(view, event);

/**
 * When a dialog opens, the screen reader reads it and goes on inside it. When it closes, the reader goes back to the control that had
 * opened it. React Native does this only for its own `Modal`.
 */
export function useReadDialog(isOpen: boolean): RefObject<View | null> {
  const dialog = useRef<View>(null);
  useEffect(() => {
    if (!isOpen) return;
    const opener = pressed;
    const timer = setTimeout(() => tell(dialog.current, APPEARED), OPENING);
    return () => {
      clearTimeout(timer);
      pressed = opener;
      tell(opener, 'focus');
    };
  }, [isOpen]);
  return dialog;
}
