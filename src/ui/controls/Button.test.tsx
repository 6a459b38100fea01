/*
 * Renders the button and presses it as a user would, to check which presses reach the caller, how
 * a blocked button looks, and when a retry clears a failure toast.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { openToastHost, showToast, type Toast } from '../feedback/toast';
import { Button } from './Button';

test.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ loading: true }, 0],
  [{ loading: true, disabled: true }, 0],
])('a press on a button with %j comes through %s times', async (state, times) => {
  const onPress = jest.fn();
  await render(<Button label="Save" onPress={onPress} {...state} />);
  await userEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(times);
});

// Loading wins over disabled: a button that is both keeps its full opacity, so the spinner isn't
// dimmed.
test.each([
  [{ disabled: true }, 0.5],
  [{ disabled: true, loading: true }, undefined],
])('a button with %j is drawn at the opacity %s', async (state, opacity) => {
  await render(<Button label="Save" onPress={() => {}} {...state} />);
  expect(screen.getByRole('button')).toHaveStyle({ opacity });
});

test('trying again takes away the failure of the last try, and no other', async () => {
  let shown: Toast | null = null;
  const close = openToastHost((toast) => (shown = toast));
  await render(<Button label="Create" onPress={() => {}} />);
  const create = screen.getByRole('button');
  showToast('Another failure', 'edge', 'error');
  await userEvent.press(create);
  // The first press has no earlier count to compare with, so a failure from elsewhere stays on
  // screen.
  expect(shown).not.toBeNull();
  showToast('Not created', 'edge', 'error');
  await userEvent.press(create);
  // This failure came after the first press, so the second press takes it for the button's own.
  expect(shown).toBeNull();
  close();
});
