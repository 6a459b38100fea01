import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setLocale } from './locale';
import { fmtDecimal } from './numbers';
import { useLocalized } from './useLocalized';

function Price() {
  const decimal = useLocalized(fmtDecimal);
  return <Text>{decimal(2.5)}</Text>;
}

test('a mounted screen writes its figures anew in the language just chosen', async () => {
  setLocale('en');
  await render(<Price />);
  expect(screen.getByText('2.5')).toBeTruthy();
  await act(() => setLocale('ru'));
  expect(screen.getByText('2,5')).toBeTruthy();
});
