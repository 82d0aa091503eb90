import { act, fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { ReactTestInstance } from 'react-test-renderer';
import { Application } from '~/KelvoTeamApp/routers/application';
import { showPages } from '~/tests/show_pages';
import { DatePickerWidget } from './widget/date_picker_widget';
import { DateTimePickerWidget } from './widget/datetime_picker_widget';

const ITEM = 36;
/** Turns a wheel to the text at this index. */
const turn = (wheel: string, place: number) => {
  const [text] = within(screen.getByLabelText(wheel)).getAllByText(/./, { includeHiddenElements: true });
  fireEvent.scroll(text as ReactTestInstance, { nativeEvent: { contentOffset: { y: place * ITEM } } });
};

beforeEach(() => showPages({ '/': () => null }));

/** Opens a picker, turns its wheels and taps a button, which must close it. */
async function choose(picker: ReactElement, turns: Record<string, number>, button: string) {
  await act(async () => void Application.show(picker));
  for (const [wheel, place] of Object.entries(turns)) turn(wheel, place);
  await userEvent.press(screen.getByText(button));
  expect(screen.queryByText(button)).toBeNull();
}

test.each([
  [new Date(2024, 2, 5), {}, new Date(2024, 2, 5), [124, 2, 4]],
  [new Date(2024, 0, 31), { 月: 1 }, new Date(2024, 1, 1), [124, 1, 0]],
  [new Date(2024, 0, 31), { 月: 1, 日: 28 }, new Date(2024, 1, 29), [124, 1, 28]],
])('from %s, after turning %j', async (initialDateTime, turns, date, places) => {
  const onConfirm = jest.fn();
  await choose(<DatePickerWidget initialDateTime={initialDateTime} onConfirm={onConfirm} />, turns, '确认');
  expect(onConfirm.mock.calls).toEqual([[date, places]]);
});

test('a time of day keeps the seconds that it was opened with', async () => {
  const onConfirm = jest.fn();
  const opened = new Date(2024, 2, 5, 10, 15, 42);
  await choose(<DateTimePickerWidget initialDateTime={opened} onConfirm={onConfirm} />, { 时: 11, 分: 30 }, '确认');
  expect(onConfirm.mock.calls).toEqual([[new Date(2024, 2, 5, 11, 30, 42), [11, 30, 42]]]);
});

test('cancelling chooses nothing', async () => {
  const onConfirm = jest.fn();
  const onCancel = jest.fn();
  await choose(<DatePickerWidget onConfirm={onConfirm} onCancel={onCancel} />, { 日: 3 }, '取消');
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(onConfirm).not.toHaveBeenCalled();
});
