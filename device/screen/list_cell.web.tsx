import { type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';

type Props = ViewProps & { index: number; ref: RefObject<View | null> };

/** Milliseconds without a changed cell after which a list is sorted: while it scrolls, each moved cell would cost a frame. */
const REST = 500;

/**
 * The cell of a list row. FlashList reuses cells, so their order in the document differs from that of the rows. Screen readers
 * and the Tab key follow the document, so the cells are sorted once the list has come to rest.
 */
export function ListCell({ index, ref, ...rest }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the cell gets another row.
  useLayoutEffect(() => sortLater((ref.current as HTMLElement | null)?.parentElement), [index, ref]);
  return <View ref={ref} {...rest} {...{ dataSet: { index } }} />;
}

const timers = new WeakMap<Element, ReturnType<typeof setTimeout>>();

function sortLater(list: Element | null | undefined): void {
  if (!list) return;
  clearTimeout(timers.get(list));
  // A browser drops the click if the cell is moved while the mouse button is down.
  const step = () => (list.matches(':active') ? sortLater(list) : sort(list));
  timers.set(list, setTimeout(step, REST));
}

const indexOf = (cell: Element) => Number((cell as HTMLElement).dataset['index']);

function sort(list: Element): void {
  let next: Element | null = null;
  for (const cell of [...list.children].sort((a, b) => indexOf(b) - indexOf(a))) {
    if (cell.nextElementSibling !== next) list.insertBefore(cell, next);
    next = cell;
  }
}
