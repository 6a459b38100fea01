/*
 * Checks that a press reports a new value, that the chosen segment stays silent, and that a value
 * without a matching option still allows a choice.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Segmented } from './Segmented';

const options = [
  { value: 'feed', label: 'Feed' },
  { value: 'schedules', label: 'Schedules' },
];

test.each([
  ['feed', []],
  ['schedules', ['feed']],
  ['a view that is gone', ['feed']],
])('a press on the first segment while the value is "%s"', async (value, changes) => {
  const onChange = jest.fn();
  await render(<Segmented options={options} value={value} onChange={onChange} />);
  await userEvent.press(screen.getByText('Feed'));
  // An empty list means that `onChange` wasn't called.
  expect(onChange.mock.calls.flat()).toEqual(changes);
});
