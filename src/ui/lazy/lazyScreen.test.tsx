import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { lazyScreen } from './lazyScreen';

test('a screen that could not be fetched is asked for again, with something to see meanwhile', async () => {
  jest.useFakeTimers();
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: () => <Text>here</Text> });
  const Late = lazyScreen(load, <Text>coming</Text>);
  await render(<Late />);
  expect(screen.getByText('coming')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  expect(screen.getByText('here')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
