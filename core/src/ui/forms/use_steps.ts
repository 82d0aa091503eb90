import { type AccessibilityActionEvent, Platform } from 'react-native';

const keys: Record<string, 1 | -1> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

type Steps = {
  label: string;
  /** The value as screen readers say it. */
  value: string;
  turn: (by: 1 | -1) => void;
};

/** Props for a slider or wheel: swipes of a screen reader, and arrow keys in browsers, change it step by step. */
export const useSteps = ({ label, value, turn }: Steps) => ({
  accessible: true,
  // Not `role="slider"`, which is the same in browsers: on iPhones it doesn't react to swipes.
  accessibilityRole: 'adjustable' as const,
  'aria-label': label,
  'aria-valuetext': value,
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    turn(nativeEvent.actionName === 'increment' ? 1 : -1),
  // iPhones know these two without a list, and would offer them a second time.
  ...(Platform.OS === 'android' && {
    accessibilityActions: [
      { name: 'increment', label: '增加' },
      { name: 'decrement', label: '减少' },
    ],
  }),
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
