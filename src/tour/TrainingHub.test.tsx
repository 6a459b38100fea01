/*
 * Presses both cards and one lesson of the hub with navigation and toasts mocked, then checks what
 * each press asked for.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { setLocale } from '@/i18n/locale';
import { openRoute } from '@/lib/navigation';
import { showToast } from '@/ui/feedback/toast';
import { TrainingHub } from './TrainingHub';

jest.mock('@/lib/navigation');
jest.mock('@/ui/feedback/toast');

// No walk reaches the hub while the help screen says "coming soon".
test('the hub opens the tour and the help chat, and announces the lessons', async () => {
  await setLocale('en');
  await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <TrainingHub />
    </SafeAreaInsetsContext>,
  );
  // The last name is Russian even in the English locale, because the lesson titles are not
  // translated.
  for (const name of [/What the service can do/, /Ask the AI helper/, /ИИ-чат/]) {
    await userEvent.press(screen.getByRole('button', { name }));
  }
  // Compares the full list of calls, so it also proves that the lesson press opened no route.
  expect(jest.mocked(openRoute).mock.calls).toEqual([['training-demo'], ['help-chat']]);
  expect(showToast).toHaveBeenCalledWith('Interactive training coming soon', 'edge');
});
