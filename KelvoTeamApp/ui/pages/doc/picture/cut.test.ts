import { degreesOf, partBeforeTurns } from './cut';

const corner = { x: 0, y: 0, width: 0.25, height: 0.5 };

test.each([
  [0, corner],
  [1, { x: 0.5, y: 0, width: 0.5, height: 0.25 }],
  [2, { x: 0.75, y: 0.5, width: 0.25, height: 0.5 }],
  [3, { x: 0, y: 0.75, width: 0.5, height: 0.25 }],
])('the upper left corner of a picture that was turned %d times', (turns, part) => {
  expect(partBeforeTurns(corner, turns)).toEqual(part);
});

test('converts counter-clockwise quarter turns into clockwise degrees', () => {
  expect([0, 1, 2, 3].map(degreesOf)).toEqual([0, 270, 180, 90]);
});
