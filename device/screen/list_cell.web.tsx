import { type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';

type Props = ViewProps & { index: number; ref: RefObject<View | null> };

/**
 * Holds a row of a long list. Its place is used again for other rows, while screen readers and the keyboard take
 * the elements of a page one after the other: they are put into the order of the rows.
 */
export function ListCell({ index, ref, ...rest }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the element tells its new place itself.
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
