import type { SeenPart } from '~/core/src/ui/pictures/zoom_view';

/** What a picture shows that has been turned so many quarters counter-clockwise, as a part of it as it was before. */
export function partBeforeTurns({ x, y, width, height }: SeenPart, turns: number): SeenPart {
  if (turns === 0) return { x, y, width, height };
  return partBeforeTurns({ x: 1 - y - height, y: x, width: height, height: width }, turns - 1);
}

/** So many quarters counter-clockwise, as degrees clockwise. */
export const degreesOf = (turns: number): number => (360 - turns * 90) % 360;
