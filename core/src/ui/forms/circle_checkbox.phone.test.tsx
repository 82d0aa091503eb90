import { render, screen, userEvent } from '@testing-library/react-native';
import { CircleCheckbox } from './circle_checkbox';

test('a box tells what it was asked for and waits for its owner; without one it takes no taps', async () => {
  const onChanged = jest.fn();
  const { rerender } = render(<CircleCheckbox value onChanged={onChanged} />);
  await userEvent.press(screen.getByRole('checkbox'));
  expect(screen.getByRole('checkbox')).toBeChecked();
  rerender(<CircleCheckbox value />);
  await userEvent.press(screen.getByRole('checkbox'));
  expect(onChanged.mock.calls).toEqual([[false]]);
});
