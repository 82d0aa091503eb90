import { renderHook } from '@testing-library/react-native';
import { IN_BARS, lookOf, useLook } from './look';
import { makeStyles } from './make_styles';

test('text grows with the font scale, in bars only up to a limit; everything else keeps its size', () => {
  useLook.setState(lookOf(375, false, 1.5));
  const build = () => ({ title: { fontSize: 10, lineHeight: 20, padding: 10 } });
  const drawn = (largest?: number) => renderHook(makeStyles(build, largest)).result.current.title;
  expect(drawn()).toEqual({ fontSize: 15, lineHeight: 30, padding: 10 });
  expect(drawn(IN_BARS)).toEqual({ fontSize: 12.5, lineHeight: 25, padding: 10 });
});
