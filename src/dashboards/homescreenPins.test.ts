/*
 * Runs the pin list against the key-value store: who gets stored pins back, how edits made before
 * loading merge with them, and what a sign-out does to a read under way. Both keys are removed and
 * ann is signed in before each test. Signing in empties the pins in memory, so what shows
 * afterwards was either toggled in the test or loaded.
 */
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { clearHomescreenWidgetData } from '@/platform/system/nativeWidgets';
import { setMe } from '@/session/me';
import { settle } from '@/session/testing/heldService';
import {
  getPinnedWidgets,
  loadPinnedWidgets,
  pinWhenAdapted,
  togglePinned,
  unpinByDashboard,
  type HomescreenPin,
} from './homescreenPins';

const PINS = 'pelmora.homescreen.pinned';
const OWNER = 'pelmora.homescreen.pinned.owner';

const pin = (widgetId: string, dashId = 'd'): HomescreenPin => ({
  widgetId,
  dashId,
  title: widgetId,
  period: 'day',
});
const pinned = () =>
  getPinnedWidgets()
    .map(({ widgetId }) => widgetId)
    .join();
const stored = async () => JSON.parse((await keyValueStore.get(PINS)) ?? 'null');

/**
 * Clearing comes first: it also resets the flag that makes a second loadPinnedWidgets return at
 * once.
 */
async function signIn(userId: string) {
  clearHomescreenWidgetData();
  setMe({ userId, name: '', email: '', avatarUrl: null });
  await settle();
}

beforeEach(async () => {
  await keyValueStore.remove(PINS);
  await keyValueStore.remove(OWNER);
  await signIn('ann');
});

test('pins come back to who made them and to nobody else', async () => {
  await loadPinnedWidgets();
  togglePinned(pin('w1'));
  togglePinned(pin('w2'));
  await signIn('ann');
  expect(pinned()).toBe('');
  await loadPinnedWidgets();
  expect(pinned()).toBe('w1,w2');
  await signIn('bo');
  await loadPinnedWidgets();
  // Bo's load finds ann as the owner, so it removes both keys and yields an empty list.
  expect([pinned(), await stored(), await keyValueStore.get(OWNER)]).toEqual(['', null, null]);
});

test('what is pinned before the stored pins are there joins them', async () => {
  await keyValueStore.set(PINS, JSON.stringify([pin('w1'), pin('w2', 'gone'), pin('w3')]));
  togglePinned(pin('w4'));
  // The read is still pending here, so the edits below are queued and replayed on w1,w2,w3: w4
  // joins, w2 goes with its dashboard, w5 joins and w4 is toggled off, which leaves w1,w3,w5.
  const loading = loadPinnedWidgets();
  unpinByDashboard('gone');
  togglePinned(pin('w5'));
  togglePinned(pin('w4'));
  await loading;
  expect(pinned()).toBe('w1,w3,w5');
  expect(await stored()).toEqual(getPinnedWidgets());
});

test('pins that are read while their owner signs out stay away', async () => {
  await keyValueStore.set(PINS, JSON.stringify([pin('w1')]));
  const loading = loadPinnedWidgets();
  clearHomescreenWidgetData();
  await loading;
  expect(pinned()).toBe('');
});

test.each([
  ['a pin without a period is one of a day', '[{"widgetId":"w","dashId":"d","title":"w"}]', ['w']],
  ['what can not be read is no pin', '{nonsense', []],
])('%s', async (_, text, ids) => {
  await keyValueStore.set(PINS, text);
  await loadPinnedWidgets();
  expect(getPinnedWidgets()).toEqual(ids.map((id) => pin(id)));
});

test('a widget is pinned once, and only when its home-screen form is ready', async () => {
  await loadPinnedWidgets();
  expect([pinWhenAdapted(pin('w'), 'running'), pinned()]).toEqual([false, '']);
  // The second call finds the pin and returns true; toggling again would take it away.
  expect([pinWhenAdapted(pin('w'), 'ready'), pinWhenAdapted(pin('w'), 'ready')]).toEqual([
    true,
    true,
  ]);
  expect(pinned()).toBe('w');
});
