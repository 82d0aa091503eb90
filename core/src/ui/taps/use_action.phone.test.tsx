import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { RowKey } from '~/core/src/util/one_at_a_time';
import { useAction } from './use_action';

/** A control in a row that a list reuses for other items. */
function control() {
  const underWay: (() => void)[] = [];
  const action = () => new Promise<void>((end) => void underWay.push(end));
  let showRow: (row: string) => void = () => {};
  const { result } = renderHook(() => useAction(action), {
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

test('further taps are ignored until the action has ended', async () => {
  const { underWay, tap } = control();
  tap();
  tap();
  expect(underWay).toHaveLength(1);
  await act(async () => underWay[0]?.());
  tap();
  expect(underWay).toHaveLength(2);
});

test('if a list reuses the place of a busy row, the new row can be tapped at once, and the busy one still not', async () => {
  const { underWay, tap, showRow } = control();
  tap();
  showRow('second');
  tap();
  expect(underWay).toHaveLength(2);
  showRow('first');
  tap();
  expect(underWay).toHaveLength(2);
  await act(async () => underWay[0]?.());
  tap();
  expect(underWay).toHaveLength(3);
});
