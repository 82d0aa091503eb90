import { type AccessibilityActionEvent, Platform } from 'react-native';

const keys: Record<string, 1 | -1> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** Props for a slider or wheel: screen readers, and arrow keys in browsers, change it step by step. */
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
