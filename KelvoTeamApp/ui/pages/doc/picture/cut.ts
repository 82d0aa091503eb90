import type { SeenPart } from '~/core/src/ui/pictures/zoom_view';

/** Converts a part of a picture that was turned counter-clockwise by `turns` quarters into the same part before the turn. */
export function partBeforeTurns({ x, y, width, height }: SeenPart, turns: number): SeenPart {
  if (turns === 0) return { x, y, width, height };
  return partBeforeTurns({ x: 1 - y - height, y: x, width: height, height: width }, turns - 1);
}

/** Converts counter-clockwise quarter turns into clockwise degrees. */
export const degreesOf = (turns: number): number => (360 - turns * 90) % 360;
