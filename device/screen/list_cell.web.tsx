import { type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';

type Props = ViewProps & { index: number; ref: RefObject<View | null> };

/**
 * The cell of a list row. FlashList reuses cells, so their order in the document differs from that of the rows. Screen readers
 * and the Tab key follow the document, so the cells are sorted after each change.
 */
export function ListCell({ index, ref, ...rest }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the cell gets another row.
  useLayoutEffect(() => sortAround(ref.current as HTMLElement | null), [index, ref]);
  return <View ref={ref} {...rest} {...{ dataSet: { index } }} />;
}

const indexOf = (cell: Element) => Number((cell as HTMLElement).dataset['index']);

function sortAround(cell: HTMLElement | null): void {
  const list = cell?.parentElement;
  let next: Element | null = null;
  for (const row of [...(list?.children ?? [])].sort((a, b) => indexOf(b) - indexOf(a))) {
    if (row.nextElementSibling !== next) list?.insertBefore(row, next);
    next = row;
  }
}
