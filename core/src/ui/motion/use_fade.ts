import { use, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { IsLeaving } from '~/core/src/router/leaving';
import { glide } from './glide';

/** How visible a dialog is: it comes within so many milliseconds, and leaves the same way whatever closes it. */
export function useFade(duration: number): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(0));
  const isLeaving = use(IsLeaving);
  useEffect(() => glide(opacity, isLeaving ? 0 : 1, duration).start(), [opacity, isLeaving, duration]);
  return opacity;
}
