import { lookOf } from './look';

test('lengths follow the width of the screen, scaled sizes the user', () => {
  const { px, scale, text, readingText } = lookOf(414, false, 1.2);
  expect(px(16)).toBeCloseTo(17.664);
  expect(text.headline2.fontSize).toBeCloseTo(17.664);
  expect(scale(15)).toBe(18);
  expect(readingText.headline2.fontSize).toBeCloseTo(1.2 * 17.664);
});
