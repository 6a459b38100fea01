import { act, renderHook } from '@testing-library/react-native';
import { DEMO_POINTS } from '../../session/demo/organisations';
import { PULSE_RECIPIENTS } from '../demo/recipients';
import type { ScheduleSheetProps } from './sheetProps';
import { useScheduleDraft } from './useScheduleDraft';

test('points and recipients that arrive late are chosen once, and are no change', async () => {
  const initialProps: ScheduleSheetProps = {
    visible: true,
    mode: 'create',
    recipients: [],
    onClose() {},
    async onSave() {},
  };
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
