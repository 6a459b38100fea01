import { act, renderHook } from '@testing-library/react-native';
import type { ReportPreview, ReportScheduleWrite } from '../../api/assistant/reportSchedules';
import { DEMO_POINTS } from '../../session/demo/organisations';
import { keepOpenInput } from '../../ui/navigation/keptInput';
import { PULSE_RECIPIENTS } from '../demo/recipients';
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
  await rerender({ ...initialProps, points: DEMO_POINTS, recipients: PULSE_RECIPIENTS });
  expect(result.current).toMatchObject({
    changed: false,
    draft: { pointIds: ['p1', 'p2', 'p3'], recipientIds: ['aliya'] },
  });

  await act(() => result.current.change({ pointIds: [] }));
  await rerender({ ...initialProps, points: [...DEMO_POINTS], recipients: PULSE_RECIPIENTS });
  expect(result.current).toMatchObject({ changed: true, draft: { pointIds: [] } });
});

test('a form closed by a push keeps its input also while the sheet shows a build', async () => {
  const draft: ReportScheduleWrite = {
    name: '',
    cadence: 'daily',
    hour: 9,
    minute: 0,
    prompt: '',
    active: true,
    point_ids: [],
    recipient_ids: [],
    presentation_enabled: true,
    presentation_orientation: 'landscape',
  };
  const open = (initialPreview?: ReportPreview) =>
    renderHook(useScheduleDraft, { initialProps: { ...initialProps, initialPreview } });
  const form = await open();
  await act(() => form.result.current.change({ name: 'Half typed' }));
  keepOpenInput();
  await form.unmount();
  await (await open({ id: 'p', status: 'succeeded', schedule_id: null, draft })).unmount();
  expect((await open()).result.current.draft.name).toBe('Half typed');
});
