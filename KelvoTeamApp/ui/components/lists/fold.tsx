import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { always } from '~/core/src/theme/colors';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';

/** Animates `part` between 0 (closed) and 1 (open). `isMoving` is true until the animation has ended. */
function useFold(isOpen: boolean) {
  const [part] = useState(() => new Animated.Value(Number(isOpen)));
  const [arrived, setArrived] = useState(isOpen);
  useEffect(() => {
    const move = Animated.timing(part, {
      toValue: Number(isOpen),
      duration: 200,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    move.start(({ finished }) => finished && setArrived(isOpen));
    return () => move.stop();
  }, [part, isOpen]);
  return { part, isMoving: arrived !== isOpen };
}

/** Animates its height when it opens or closes. Closed content is not rendered. */
export function Fold({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const { part, isMoving } = useFold(isOpen);
  const [height, setHeight] = useState(0);
  if (!isOpen && !isMoving) return null;
  return (
    <Animated.View style={isMoving && [styles.moving, { height: Animated.multiply(part, height) }]}>
      <View style={isMoving && styles.content} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

/** An arrow that points down when closed and up when open. */
export function FoldMark({ isOpen }: { isOpen: boolean }) {
  const { part } = useFold(isOpen);
  const rotate = part.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <FaIconWidget icon="chevronDown" size={14} color={always.faintSign} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  moving: { overflow: 'hidden' },
  content: { position: 'absolute', left: 0, right: 0, top: 0 },
});
