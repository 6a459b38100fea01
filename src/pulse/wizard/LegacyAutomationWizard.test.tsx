/*
 * Opens the wizard in edit mode under fake timers and checks two behaviours that depend on time:
 * the delayed access check that gates saving, and the polling of a preview. Mocked callbacks
 * answer for the service, so each wait must be advanced by hand before its result can be read.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReportPreview } from '@/api/assistant/reportSchedules';
import { t } from '@/i18n/translate';
import type { Point } from '@/session/points';
import { PULSE_AUTOMATIONS } from '../demo/automations';
import { PULSE_RECIPIENTS } from '../demo/recipients';
import type { WizardProps } from '../sheet/sheetProps';
import LegacyAutomationWizard from './LegacyAutomationWizard';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@/ui/sheet/Sheet', () => ({ Sheet: jest.requireActual('react-native').View }));
jest.useFakeTimers();

/**
 * Advancing inside act flushes the promises and state updates that the timers set off.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = (label: string) => fireEvent.press(screen.getByText(label));

const editReport = (props: Partial<WizardProps>) =>
  render(
    <LegacyAutomationWizard
      visible
      kind="scheduled_report"
      mode="edit"
      initialAutomation={PULSE_AUTOMATIONS[0]}
      points={[{ id: 'p1', name: 'Abay' } as Point]}
      recipients={PULSE_RECIPIENTS}
      onClose={jest.fn()}
      onSave={jest.fn()}
      {...props}
    />,
  );

test('a failed access check blocks saving, and its retry drops recipients without access', async () => {
  const onSave = jest.fn().mockResolvedValue(undefined);
  const check = jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValue(['dina', 'leyla']);
  await editReport({ onSave, onResolveEligibleRecipients: check });
  // The check is sent only after its 180 ms delay, so this wait lets the first one go out and
  // reject.
  await pass(180);
  await press(t('common.save'));
  expect(onSave).not.toHaveBeenCalled();

  await press(t('pulse.retryRecipientAccess'));
  await pass(180);
  await press(t('common.save'));
  // The answer can only remove choices: 'leyla' has access but was not chosen, so the id is not
  // added.
  expect(onSave.mock.lastCall[0]).toMatchObject({ pointIds: ['p1'], recipientIds: ['dina'] });
});

test('a preview is polled until its text is there, more slowly after a failed read', async () => {
  const preview = { id: 'a', status: 'running' } as ReportPreview;
  const read = jest
    .fn()
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue({ ...preview, status: 'succeeded', markdown: 'Sales grew' });
  await editReport({ onPreview: async () => preview, onGetPreview: read });
  await press(t('pulse.previewReportText'));
  await pass(0);
  // The first read fails at 3000 ms and the next is due 5000 ms later, at 8000, so at 7900 there
  // is still one call.
  await pass(3000 + 4900);
  expect(read).toHaveBeenCalledTimes(1);
  await pass(100);
  expect(screen.getByText('Sales grew')).toBeTruthy();
  await pass(10_000);
  expect(read).toHaveBeenCalledTimes(2);
});
