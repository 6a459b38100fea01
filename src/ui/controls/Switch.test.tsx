import { render, screen } from '@testing-library/react-native';
import { Switch } from './Switch';

test('TalkBack learns the name of a switch', async () => {
  await render(<Switch aria-label="Push notifications" />);
  // The query finds it by its `aria-label` too, which Android's switch ignores.
  const { accessibilityLabel } = screen.getByLabelText('Push notifications').props;
  expect(accessibilityLabel).toBe('Push notifications');
});
