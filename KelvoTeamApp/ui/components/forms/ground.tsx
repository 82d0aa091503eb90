import type { ReactNode, Ref } from 'react';
import { type GestureResponderEvent, Platform, type StyleProp, View, type ViewStyle } from 'react-native';

type Props = {
  onTap: (() => void) | undefined;
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Takes the taps that nothing inside it takes. It neither looks like a control nor is one for screen readers: what it does
 * must be possible without it.
 */
export function Ground({ onTap, ...rest }: Props) {
  return <View {...(onTap && handlers(onTap))} {...rest} />;
}

const handlers = (onTap: () => void) =>
  Platform.OS === 'web'
    ? // A browser moves the focus between the finger and the click.
      {
        onClick(event: GestureResponderEvent) {
          if ((event.target as unknown as Element).matches('input, textarea')) return;
          event.stopPropagation();
          onTap();
        },
      }
    : { onStartShouldSetResponder: () => true, onResponderRelease: onTap };
