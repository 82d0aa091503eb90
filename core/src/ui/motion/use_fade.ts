import { use, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { IsLeaving } from '~/core/src/router/leaving';
import { glide } from './glide';

/** The opacity of a dialog: it fades in within so many milliseconds, and out when it is closed. */
export function useFade(duration: number): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(0));
  const isLeaving = use(IsLeaving);
  useEffect(() => glide(opacity, isLeaving ? 0 : 1, duration).start(), [opacity, isLeaving, duration]);
  return opacity;
}
