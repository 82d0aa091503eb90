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
  useLayoutEffect(() => sortLater(ref.current as HTMLElement | null), [index, ref]);
  return <View ref={ref} {...rest} {...{ dataSet: { index } }} />;
}

const timers = new WeakMap<Element, ReturnType<typeof setTimeout>>();

function sortLater(cell: Element | null): void {
  const list = cell?.parentElement;
  if (!list) return;
  clearTimeout(timers.get(list));
  timers.set(
    list,
    setTimeout(() => sort(list), REST),
  );
}

const indexOf = (cell: Element) => Number((cell as HTMLElement).dataset['index']);

function sort(list: Element): void {
  let next: Element | null = null;
  for (const cell of [...list.children].sort((a, b) => indexOf(b) - indexOf(a))) {
    if (cell.nextElementSibling !== next) list.insertBefore(cell, next);
    next = cell;
  }
}
