import { useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

type Props = { letters: string[]; onLetter: (letter: string) => void };

/** The letters at the right edge of a list, to jump to by tapping or sliding. The touched letter is also shown large. */
export function LetterBar({ letters, onLetter }: Props) {
  const s = useStyles();
  const [touched, setTouched] = useState<string>();
  const [height, setHeight] = useState(0);
  const touch = ({ y }: { y: number }) => {
    const at = Math.floor((y / height) * letters.length);
    const letter = letters[Math.min(letters.length - 1, Math.max(0, at))];
    if (letter === undefined || letter === touched) return;
    setTouched(letter);
    onLetter(letter);
  };
  const slide = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .onBegin(touch)
    .onUpdate(touch)
    .onFinalize(() => setTouched(undefined));
  return (
    <View pointerEvents="box-none" style={s.place}>
      <GestureDetector gesture={slide}>
        <View aria-hidden style={s.bar} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          {letters.map((letter) => (
            <View key={letter} style={s.cell}>
              <Text allowFontScaling={false} style={s.letter}>
                {letter}
              </Text>
            </View>
          ))}
        </View>
      </GestureDetector>
      {touched ? (
        <View pointerEvents="none" style={s.disc}>
          <Text style={s.large}>{touched}</Text>
        </View>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(
  ({ px, colors }) => ({
    place: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      left: 0,
      right: 0,
      alignItems: 'center',
      justifyContent: 'center',
    },
    // On low screens the letters move closer together.
    bar: { position: 'absolute', right: 0, width: px(28), maxHeight: '96%' },
    cell: { flexShrink: 1, height: 18, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
    letter: { fontSize: 10, color: colors.itemSubTitleColor },
    disc: {
      width: px(80),
      height: px(80),
      borderRadius: px(40),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.filled,
    },
    large: { fontSize: px(32), color: colors.onFilled },
  }),
  IN_BARS,
);
