import { type ReactNode, useRef } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

type Props = Omit<PressableProps, 'onPress' | 'style' | 'children'> & {
  /** While the promise that it gives is pending, no further tap counts. */
  onPress?: (() => unknown) | null | undefined;
  /** What a screen reader says; needed when there is no text inside. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Whatever can be tapped: answers the finger at once, and a double tap counts once. */
export function Tap({ onPress, label, style, ...rest }: Props) {
  const pending = useRef(false);
  const press = () => {
    if (pending.current) return;
    const outcome = onPress?.();
    if (!(outcome instanceof Promise)) return;
    pending.current = true;
    void outcome.finally(() => {
      pending.current = false;
    });
  };
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={!onPress}
      onPress={press}
      style={({ pressed }) => [style, pressed && { opacity: 0.6 }]}
      {...rest}
    />
  );
}
