/*
 * Plays the whole tour on fake timers and checks when scenes change, that `onDone` fires once, and
 * which analytics calls result. `openTour` mounts the flow and waits for the first scene; after
 * that, time moves only through `pass`, so the waits in a test add up in order. The durations
 * mirror the scenes' timelines and have to change with them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import * as analytics from '@/analytics/analytics';
import { setLocale } from '@/i18n/locale';
// Compiled here, not within the time limit of the test that first shows a scene.
import './TourScene';
import TrainingDemoFlow from './TrainingDemoFlow';

jest.mock('@/analytics/analytics');

// Half a minute of frames takes a busy machine several times as long.
jest.setTimeout(120_000);

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  await setLocale('en');
});
afterEach(() => jest.useRealTimers());

/** Only the last frames are awaited one by one: a whole scene of them would take long. */
async function pass(ms: number) {
  // `pass(2519)` jumps 2469 ms in one go and then awaits the last 50; `pass(1)` has nothing to
  // jump and awaits its single millisecond.
  const rendered = Math.min(ms, 50);
  await act(async () => jest.advanceTimersByTime(ms - rendered));
  await act(() => jest.advanceTimersByTimeAsync(rendered));
}

/**
 * Returns null for a missing button so that absence can be asserted, whereas `press` throws when
 * there is nothing to press.
 */
const button = (name: string) => screen.queryByRole('button', { name });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const reportedScreens = () => jest.mocked(analytics.screen).mock.calls.flat();

async function openTour() {
  const onDone = jest.fn();
  await render(
    <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 0, left: 0 }}>
      <TrainingDemoFlow onDone={onDone} />
    </SafeAreaInsetsContext>,
  );
  await screen.findByTestId('tour-orbit');
  await pass(200);
  return onDone;
}

test('each scene offers Continue near its end, plays its exit and hands over once', async () => {
  const onDone = await openTour();
  await press('Start');
  await pass(2519);
  expect(screen.getByTestId('tour-orbit')).toBeTruthy();
  await pass(1);

  for (const [scene, liveAtMs, handoffMs] of [
    ['overview', 2820, 860],
    ['widget', 12_600, 590],
  ] as const) {
    // Looks 100 ms either side of `liveAtMs`: for the overview, no button at 2720 ms and a
    // pressable one at 2920 ms.
    await pass(liveAtMs - 100);
    expect(button('Continue')).toBeNull();
    await pass(200);
    await press('Continue');
    // Falls within the exit, so it shows that a repeated press neither restarts the exit nor hands
    // over twice.
    await press('Continue');
    await pass(handoffMs - 1);
    expect(screen.getByTestId(`tour-${scene}`)).toBeTruthy();
    await pass(1);
  }

  await pass(19_250);
  expect(button('Continue')).toBeNull();
  await pass(200);
  await press('Continue');
  await press('Continue');

  expect(onDone).toHaveBeenCalledTimes(1);
  expect(reportedScreens()).toEqual([
    'training_orbit',
    'training_overview',
    'training_widget',
    'training_chat',
  ]);
  expect(jest.mocked(analytics.track).mock.calls).toEqual([
    ['training_demo_started', { source: 'first_launch' }],
    ['training_demo_finished', { how: 'completed', step: 'chat' }],
  ]);
});

test('a double Skip during an exit ends the tour once, on the step that was shown', async () => {
  const onDone = await openTour();
  await press('Start');
  await press('Skip');
  await press('Skip');
  // Longer than the 2520 ms in which the orbit scene hands over after Start, so a pending
  // hand-over has had time to fire and must not have reported a second screen.
  await pass(3000);

  expect(onDone).toHaveBeenCalledTimes(1);
  expect(reportedScreens()).toEqual(['training_orbit']);
  expect(analytics.track).toHaveBeenLastCalledWith('training_demo_finished', {
    how: 'skipped',
    step: 'orbit',
  });
});
