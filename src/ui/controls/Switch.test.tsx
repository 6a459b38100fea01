import { render, screen } from '@testing-library/react-native';
import { Switch } from './Switch';

test('TalkBack learns the name of a switch', async () => {
  await render(<Switch aria-label="Push notifications" />);
  // Not by name: the query also takes an `aria-label`, which Android's switch ignores.
  expect(screen.getByRole('switch').props).toMatchObject({
    accessibilityLabel: 'Push notifications',
  });
});
