import type { ReactNode, Ref } from 'react';
import { type GestureResponderEvent, Platform, type StyleProp, View, type ViewStyle } from 'react-native';

type Props = {
  onTap: (() => void) | undefined;
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Calls `onTap` for taps that nothing inside it handles. Screen readers do not show it as a control, so there must be
 * another way to do the same.
 */
export function Ground({ onTap, ...rest }: Props) {
  return <View {...(onTap && handlers(onTap))} {...rest} />;
}

const handlers = (onTap: () => void) =>
  Platform.OS === 'web'
    ? // In a browser the focus moves before the click event. Clicks on text fields are ignored here.
      {
        onClick(event: GestureResponderEvent) {
          if ((event.target as unknown as Element).matches('input, textarea')) return;
          event.stopPropagation();
          onTap();
        },
      }
    : { onStartShouldSetResponder: () => true, onResponderRelease: onTap };
