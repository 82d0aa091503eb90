import { type AccessibilityActionEvent, Platform } from 'react-native';

const keys: Record<string, 1 | -1> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** Has a slider or wheel turned step by step: by a screen reader, and in a browser by the arrow keys. */
export const useSteps = (turn: (by: 1 | -1) => void) => ({
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    turn(nativeEvent.actionName === 'increment' ? 1 : -1),
  ...(Platform.OS === 'web' && {
    tabIndex: 0 as const,
    onKeyDown(event: KeyboardEvent) {
      const by = keys[event.key];
      if (!by) return;
      event.preventDefault();
      turn(by);
    },
  }),
});
