import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { RowKey } from './one_at_a_time';
import { useAction } from './use_action';

/** A control in a place that a list uses for one row after another. */
function control(rest?: number) {
  const underWay: (() => void)[] = [];
  const action = () => new Promise<void>((end) => void underWay.push(end));
  let showRow: (row: string) => void = () => {};
  const { result } = renderHook(() => useAction(action, rest), {
    wrapper: function Place({ children }) {
      const [row, setRow] = useState('first');
      showRow = setRow;
      return <RowKey value={row}>{children}</RowKey>;
    },
  });
  return {
    underWay,
    tap: () => result.current(),
    showRow: (row: string) => act(() => showRow(row)),
  };
}

/** Lets what has ended be noticed, and then time pass. */
async function later(milliseconds: number) {
  await act(async () => {});
  await act(async () => jest.advanceTimersByTime(milliseconds));
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('from the tap until its outcome, and while it rests, no other tap counts', async () => {
  const { underWay, tap } = control(1500);
  tap();
  tap();
  underWay[0]?.();
  await later(1400);
  tap();
  expect(underWay).toHaveLength(1);
  await later(100);
  tap();
  expect(underWay).toHaveLength(2);
});

test('a row that takes the place of another can be tapped at once; the other one still waits', async () => {
  const { underWay, tap, showRow } = control();
  tap();
  showRow('second');
  tap();
  expect(underWay).toHaveLength(2);
  showRow('first');
  tap();
  expect(underWay).toHaveLength(2);
  underWay[0]?.();
  await later(0);
  tap();
  expect(underWay).toHaveLength(3);
});
