/*
 * Runs the draft hook through what can change beneath an open form: defaults that come late, a
 * form that is closed and reopened, and a schedule that is saved elsewhere. Each test makes an
 * edit, rerenders or remounts with new props, and checks that the edit survives while untouched
 * fields follow the baseline.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReportPreview, ReportScheduleWrite } from '@/api/assistant/reportSchedules';
import { DEMO_POINTS } from '@/session/demo/organisations';
import { keepOpenInput } from '@/ui/navigation/keptInput';
import { PULSE_RECIPIENTS } from '../demo/recipients';
import {
  reportSettingsChange,
  reportSettingsPatch,
  scheduleToAutomation,
} from '../schedules/scheduleDraft';
import type { ScheduleSheetProps } from './sheetProps';
import { useScheduleDraft } from './useScheduleDraft';

const initialProps: ScheduleSheetProps = {
  visible: true,
  mode: 'create',
  recipients: [],
  onClose() {},
  async onSave() {},
};

test('points and recipients that arrive late are chosen once, and are no change', async () => {
  const { result, rerender } = await renderHook(useScheduleDraft, { initialProps });
  // The first render held empty lists. Filling them in the baseline rather than in the edits is
  // what keeps changed false.
  await rerender({ ...initialProps, points: DEMO_POINTS, recipients: PULSE_RECIPIENTS });
  expect(result.current).toMatchObject({
    changed: false,
    draft: { pointIds: ['p1', 'p2', 'p3'], recipientIds: ['aliya'] },
  });

  await act(() => result.current.change({ pointIds: [] }));
  // A new array with the same points must not refill the list that the user has just emptied.
  await rerender({ ...initialProps, points: [...DEMO_POINTS], recipients: PULSE_RECIPIENTS });
  expect(result.current).toMatchObject({ changed: true, draft: { pointIds: [] } });
});

const schedule: ReportScheduleWrite = {
  name: 'Morning',
  cadence: 'daily',
  hour: 7,
  minute: 0,
  prompt: 'Revenue',
  active: true,
  point_ids: ['p1'],
  recipient_ids: ['aliya'],
  presentation_enabled: true,
  presentation_orientation: 'landscape',
};

test('a form closed by a push keeps its input also while the sheet shows a build', async () => {
  // All these mounts share one form name, so the build view in between could use up the input
  // meant for the form.
  const open = (initialPreview?: ReportPreview) =>
    renderHook(useScheduleDraft, { initialProps: { ...initialProps, initialPreview } });
  const form = await open();
  await act(() => form.result.current.change({ name: 'Half typed' }));
  keepOpenInput();
  await form.unmount();
  await (
    await open({ id: 'p', status: 'succeeded', schedule_id: null, draft: schedule })
  ).unmount();
  expect((await open()).result.current.draft.name).toBe('Half typed');
});

test('a schedule saved from its report’s settings shows in the form behind, under its edits', async () => {
  const showing = (shown: ReportScheduleWrite): ScheduleSheetProps => ({
    ...initialProps,
    mode: 'edit',
    initialAutomation: scheduleToAutomation({ id: 's', ...shown }),
  });
  const { result, rerender } = await renderHook(useScheduleDraft, {
    initialProps: showing(schedule),
  });
  await act(() => result.current.changeReport({ orientation: 'portrait' }));
  // The newly saved schedule replaces the baseline, and only the orientation remains as an edit on
  // top.
  await rerender(showing({ ...schedule, name: 'Evening', hour: 21 }));

  const { baseline, draft } = result.current;
  expect(draft).toMatchObject({ name: 'Evening', report: { time: '21:00' } });
  // Name and time equal the new baseline, so they are left out of the patch.
  expect(reportSettingsPatch(baseline, draft)).toEqual({ presentation_orientation: 'portrait' });
});

test('a recipient whom a colleague adds stays, before the own change arrives in the form and after', async () => {
  const showing = (...recipient_ids: string[]): ScheduleSheetProps => ({
    ...initialProps,
    mode: 'edit',
    initialAutomation: scheduleToAutomation({ id: 's', ...schedule, recipient_ids }),
  });
  const { result, rerender } = await renderHook(useScheduleDraft, {
    initialProps: showing('aliya', 'bek'),
  });
  // Made from aliya and bek, this edit amounts to removing bek and adding dana.
  await act(() => result.current.change({ recipientIds: ['aliya', 'dana'] }));
  await rerender(showing('aliya', 'bek', 'ivan'));
  const { baseline, draft } = result.current;
  // Ivan is in the new baseline but not in the list that the edit was made from, so he counts as a
  // colleague's addition and stays.
  expect(draft.recipientIds).toEqual(['aliya', 'ivan', 'dana']);

  // The newest list has lost aliya and gained olga. Applying the same edit takes out bek and adds
  // dana; aliya isn't brought back, because the user never added her.
  const newest = { point_ids: [], recipient_ids: ['bek', 'ivan', 'olga'] };
  expect(reportSettingsChange(baseline, draft)(newest)).toEqual({
    recipient_ids: ['ivan', 'olga', 'dana'],
  });

  // The own change was made without Ivan, and yet can now take him out.
  await act(() => result.current.change({ recipientIds: ['aliya', 'dana'] }));
  // This change is recorded against a baseline that includes ivan, so leaving him out now counts
  // as removing him.
  expect(result.current.draft.recipientIds).toEqual(['aliya', 'dana']);
});
