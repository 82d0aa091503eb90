import { render, screen, userEvent } from '@testing-library/react-native';
import { CircleCheckbox } from './circle_checkbox';

test('a checkbox reports a tap but only changes with its value; without a callback it ignores taps', async () => {
  const onChanged = jest.fn();
  const { rerender } = render(<CircleCheckbox value onChanged={onChanged} />);
  await userEvent.press(screen.getByRole('checkbox'));
  expect(screen.getByRole('checkbox')).toBeChecked();
  rerender(<CircleCheckbox value />);
  await userEvent.press(screen.getByRole('checkbox'));
  expect(onChanged.mock.calls).toEqual([[false]]);
});
