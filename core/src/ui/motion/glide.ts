import { Animated, type EasingFunction, Platform } from 'react-native';

/** Animates a value. On phones this stays smooth while the app is busy; browsers don't support that. */
export const glide = (value: Animated.Value, toValue: number, duration: number, easing?: EasingFunction) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: Platform.OS !== 'web' });
