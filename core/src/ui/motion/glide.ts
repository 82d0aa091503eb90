import { Animated, type EasingFunction, Platform } from 'react-native';

/** Moves a value within so many milliseconds. Phones do so by themselves, however busy the app is; browsers cannot. */
export const glide = (value: Animated.Value, toValue: number, duration: number, easing?: EasingFunction) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: Platform.OS !== 'web' });
