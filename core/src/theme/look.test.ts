import { preference } from '~/device/storage/preferences';
import { chosenFontScale, lookOf } from './look';

test('lengths depend on the width of the screen, scaled ones also on the font scale', () => {
  const { px, scale, text } = lookOf(414, false, 1.2);
  expect(px(16)).toBeCloseTo(17.664);
  expect(text.headline2.fontSize).toBeCloseTo(17.664);
  expect([scale(15), scale(15, 1.1)]).toEqual([18, 16.5]);
});

test.each([0, -1, 40, 'large', null, {}])('an invalid stored font scale of %j is replaced with 1', (stored) => {
  preference('fontScale').write(stored);
  expect(chosenFontScale()).toBe(1);
});
