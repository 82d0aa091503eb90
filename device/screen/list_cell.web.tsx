import { type ReactElement, type ReactNode, type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import { passFocus } from './covered_pages.web';

type Props = ViewProps & {
  index: number;
  ref: RefObject<View | null>;
  /** The row in its `RowKey`, and a separator. */
  children: [ReactElement<{ value: string }>, ReactNode];
};

/**
 * The cell of a list row. FlashList reuses cells, so their order in the document differs from that of the rows. Screen readers
 * and the Tab key follow the document, so the cells are sorted after each change. During a scroll this would slow down each
 * frame, so it waits until the scroll has ended.
 */
export function ListCell({ index, ref, ...rest }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the cell gets another row.
  useLayoutEffect(() => sortAtRest((ref.current as HTMLElement | null)?.parentElement), [index, ref]);
  const row = rest.children[0].props.value;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs before the cell gets another row, or is removed.
  useLayoutEffect(() => {
    const cell = ref.current as unknown as HTMLElement;
    return () => {
      const next = cell.nextElementSibling ?? cell.previousElementSibling;
      // React itself restores the focus after a change of the document, so this waits until then.
      queueMicrotask(() => passFocus(cell, next));
    };
  }, [row, ref]);
  return <View ref={ref} {...rest} {...{ dataSet: { index } }} />;
}

/** Milliseconds without a scroll event after which a scroll has ended. */
const REST = 300;
let scrolledAt = Number.NEGATIVE_INFINITY;
// Scroll events don't bubble, so they are caught on their way down.
document.addEventListener('scroll', () => (scrolledAt = performance.now()), true);

const timers = new WeakMap<Element, ReturnType<typeof setTimeout>>();

function sortAtRest(list: Element | null | undefined): void {
  if (!list) return;
  clearTimeout(timers.get(list));
  // A browser drops the click if the cell is moved while the mouse button is down.
  const wait = list.matches(':active') ? REST : scrolledAt + REST - performance.now();
  if (wait > 0) timers.set(list, setTimeout(sortAtRest, wait, list));
  else sort(list);
}

const indexOf = (cell: Element) => Number((cell as HTMLElement).dataset['index']);

function sort(list: Element): void {
  let next: Element | null = null;
  for (const cell of [...list.children].sort((a, b) => indexOf(b) - indexOf(a))) {
    if (cell.nextElementSibling !== next) list.insertBefore(cell, next);
    next = cell;
  }
}
