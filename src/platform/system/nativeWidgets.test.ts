/*
 * Runs the widget bridge against a fake native module, which tests put on one shared mock object
 * and a hook takes away before the next test. The cases cover a missing module, native calls that
 * throw or reject, flags of the wrong type, and listeners that leave or are replaced.
 */
import * as bridge from './nativeWidgets';
import type { LiveActivityPushToken, WidgetsModule } from './widgetsModule.types';

/**
 * This is the mocked module object itself, so assigning its property changes what the bridge sees,
 * as long as the bridge reads it at each call and keeps no copy.
 */
const native: { widgetsModule: Partial<WidgetsModule> | null } =
  jest.requireMock('./widgetsModule');

// Jest hoists this call above the imports, so the bridge is loaded with the mock in place.
jest.mock('./widgetsModule', () => ({ widgetsModule: null }));

beforeEach(() => {
  native.widgetsModule = null;
});

test('a listener that throws keeps nobody else from clearing, with a native failure before it', () => {
  const cleared: string[] = [];
  // One native call throws at once and the other returns a rejected promise; clearing has to get
  // past both kinds of failure.
  native.widgetsModule = {
    clearHomescreenData: () => {
      throw new Error('no folder');
    },
    endAllLiveActivities: () => Promise.reject(new Error('no activities')),
  };
  // Registered before the others, so that its error would keep them from running if it escaped.
  bridge.onHomescreenWidgetDataCleared(() => {
    throw new Error('disk');
  });
  bridge.onHomescreenWidgetDataCleared(() => cleared.push('files'));
  const leave = bridge.onHomescreenWidgetDataCleared(() => cleared.push('gone'));
  // Having left, this listener must not add 'gone' to the list.
  leave();
  bridge.clearHomescreenWidgetData();
  expect(cleared).toEqual(['files']);
});

test('a build without the module declines', async () => {
  // The hook has just set the module to null, so these calls have to give their declining answers
  // without touching it.
  expect(bridge.homescreenDir()).toBeNull();
  expect(await bridge.requestHomescreenPin('w1', 'medium')).toBe(false);
  expect(await bridge.previewDocument('file:///a.pdf')).toBe(false);
});

test('only a flag that is exactly true counts', () => {
  // The text 'true' is truthy, so a mere truthiness check in the bridge would fail here.
  native.widgetsModule = {
    supportsNativeWidgetSystemZoom: 'true',
    supportsReportLiveActivity: true,
  };
  expect(bridge.supportsNativeWidgetSystemZoom()).toBe(false);
  expect(bridge.supportsReportLiveActivity()).toBe(true);
});

test('a preview that fails counts as none, a pin request that fails is the caller’s to tell', async () => {
  const fail = () => Promise.reject(new Error('native'));
  native.widgetsModule = { previewFile: fail, requestHomescreenPin: fail };
  expect(await bridge.previewDocument('file:///a.pdf')).toBe(false);
  await expect(bridge.requestHomescreenPin('w1', 'large')).rejects.toThrow('native');
});

test('a second token handler replaces the first and hears the known tokens again', () => {
  const known = { activityId: 'a1', jobId: 'j1' } as LiveActivityPushToken;
  // Mirrors what is registered natively: `remove` takes a handler out again, so a first handler
  // left in place would make two entries.
  const handlers = new Set<unknown>();
  native.widgetsModule = {
    addListener: (_event, handler) => {
      handlers.add(handler);
      return { remove: () => void handlers.delete(handler) };
    },
    liveActivityPushTokens: () => [known],
  };
  const first = jest.fn();
  const second = jest.fn();
  bridge.installLiveActivityPushTokenHandler(first);
  bridge.installLiveActivityPushTokenHandler(second);
  expect([...handlers]).toEqual([second]);
  // One call each: the first handler hears the known token when installed, and not again when the
  // second takes over.
  expect(first.mock.calls).toEqual([[known]]);
  expect(second.mock.calls).toEqual([[known]]);
});
