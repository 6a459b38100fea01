/*
 * Renders the wizard parts and presses them, with the clipboard and the toast replaced by mocks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { t } from '@/i18n/translate';
import { clipboard } from '@/platform/system/clipboard';
import { showToast } from '@/ui/feedback/toast';
import { CheckRow, CopyRow, GuideStep, WizardCta } from './wizardParts';

// The write mock gets its answer in each case, so both outcomes can be played.
jest.mock('@/platform/system/clipboard', () => ({ clipboard: { write: jest.fn() } }));
jest.mock('@/ui/feedback/toast');

test.each([
  [true, 'common.copied'],
  [false, 'common.copyFailed'],
] as const)('the toast tells whether the clipboard took the value: %s', async (written, key) => {
  jest.mocked(clipboard.write).mockResolvedValue(written);
  await render(
    <GuideStep number={1} text="Allow this address">
      <CopyRow value="10.0.0.1" surface="sheet" />
    </GuideStep>,
  );
  // The press lands on the text and is handled by the pressable row around it.
  await fireEvent.press(screen.getByText('10.0.0.1'));
  // The mock may keep calls from the case before, hence the last call. The optional chaining makes
  // a missing toast fail the comparison instead of throwing.
  expect(jest.mocked(showToast).mock.lastCall?.[0]).toBe(t(key));
});

test('a finished wizard can be left even though it can no longer connect', async () => {
  const [onConnect, onFinish] = [jest.fn(), jest.fn()];
  await render(
    <>
      <CheckRow on disabled title="orders" onPress={onConnect} />
      <WizardCta
        done
        connecting={false}
        canConnect={false}
        onConnect={onConnect}
        onFinish={onFinish}
      />
    </>,
  );
  // Both parts share onConnect, so its count of 0 covers the disabled checkbox as well as the
  // finished button.
  await fireEvent.press(screen.getByRole('checkbox'));
  await fireEvent.press(screen.getByRole('button'));
  expect([onConnect.mock.calls.length, onFinish.mock.calls.length]).toEqual([0, 1]);
});
