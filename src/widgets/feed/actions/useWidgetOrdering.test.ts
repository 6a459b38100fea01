/*
 * Exercises reordering and removal against a held service, where a request stays open until it is
 * answered or refused, so the sequence of requests can be watched. order() renders the hook with
 * the given widgets and starts the mode; its commit() also lets the save delay pass. Toasts and
 * change notices are collected to see what gets reported.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { answer, forgetRequests, refuse, sent } from '@/session/testing/heldService';
import { openToastHost } from '@/ui/feedback/toast';
import { subscribeLiveWidgetsChanged } from '../../live/changes';
import { useWidgetOrdering } from './useWidgetOrdering';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));

const widget = (id: string): LiveWidget => ({
  id,
  title: id,
  body_html: '',
  error: null,
  version_id: 'v',
  period_type: 'day',
  position: 0,
});
const ORDER = 'PUT /orgs/o/dashboards/d/widgets/order';
const REMOVE = 'DELETE /orgs/o/dashboards/d/widgets/a';
const orderOf = (...widget_ids: string[]) => [ORDER, { period_type: 'day', widget_ids }];
const SHOWN = { orgId: 'o', dashboardId: 'd', periodType: 'day', mayManage: true } as const;

let toasts: string[];
let closeToasts: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  forgetRequests();
  toasts = [];
  closeToasts = openToastHost((toast) => toast && toasts.push(toast.message));
});
afterEach(() => {
  closeToasts();
  jest.useRealTimers();
});

async function order(...ids: string[]) {
  const widgets = ids.map(widget);
  // The props override SHOWN, so a rerender can move the hook to another dashboard.
  const hook = await renderHook(
    (shown: { dashboardId?: string; orgId?: string }) =>
      useWidgetOrdering({ ...SHOWN, widgets, ...shown }),
    { initialProps: {} },
  );
  await act(async () => hook.result.current.start());
  return {
    ...hook,
    ordering: () => hook.result.current,
    async commit(...order: string[]) {
      await act(async () => {
        hook.result.current.commit(order);
        // Equal to SAVE_DELAY_MS: before that, the save isn't even queued.
        await jest.advanceTimersByTimeAsync(140);
      });
    },
  };
}

test('orders are saved one after another, and only the newest is worth a complaint', async () => {
  const { commit } = await order('a', 'b');
  await commit('b', 'a');
  await commit('a', 'b');
  // The second order waits behind the first, which is still unanswered.
  expect(await sent()).toEqual([orderOf('b', 'a')]);
  // Refusing the first lets the second go out. It raises no toast, because a newer order had
  // already begun.
  await refuse(ORDER);
  expect(await sent()).toEqual([orderOf('a', 'b')]);
  expect(toasts).toEqual([]);
  await refuse(ORDER);
  expect(toasts).toHaveLength(1);
});

test('an order just made is saved where it was made, also when that is left at once', async () => {
  const { ordering, rerender } = await order('a', 'b');
  const reported: string[] = [];
  const unsubscribe = subscribeLiveWidgetsChanged('d', ({ kind }) => reported.push(kind));
  // No time passes here, so the save is still waiting for its timer when the dashboard changes.
  await act(async () => ordering().commit(['b', 'a']));
  await rerender({ orgId: 'o2', dashboardId: 'd2' });
  expect(ordering().active).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(140));
  // The request goes to o and d, which commit() took before the switch.
  expect(await sent()).toEqual([orderOf('b', 'a')]);
  await refuse(ORDER);
  // Subscribers still hear that the save has settled, but the switch has dropped the complaint.
  // The notice from start() came before the subscription, so it isn't listed.
  expect([reported, toasts]).toEqual([['order', 'order-settled'], []]);
  await rerender({});
  // Coming back doesn't resume the mode: leaving had already ended it.
  expect(ordering().active).toBe(false);
  unsubscribe();
});

test('a removal waits for the order before it, and the last one ends the ordering', async () => {
  const { ordering, commit } = await order('a');
  await commit('a');
  // Not awaited yet, since it can't settle before the held requests are answered.
  const removed = ordering().remove(widget('a'));
  expect(await sent()).toEqual([orderOf('a')]);
  await answer(ORDER);
  expect(await sent()).toEqual([[REMOVE, undefined]]);
  await act(() => refuse(REMOVE));
  // A refused removal gives false and leaves the mode on.
  expect([await removed, ordering().active]).toEqual([false, true]);

  const removedNow = ordering().remove(widget('a'));
  await act(() => answer(REMOVE));
  // The list held one widget, so removing it ends the mode.
  expect([await removedNow, ordering().active]).toEqual([true, false]);
});
