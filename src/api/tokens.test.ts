/*
 * Runs the real token module over in-memory stores and checks what is left of a session after
 * restarts, sign-outs, store failures and changes in other tabs. The two maps stand for the device
 * and outlive `restart`, which loads the module anew with empty memory. An instance kept from
 * before a restart plays a second tab over the same maps.
 */
import type * as Tokens from './tokens';
import type * as FallbackTransport from './transport/fallbackTransport';

const mockSecrets = new Map<string, string>();
const mockSettings = new Map<string, string>();
/**
 * Above zero, every read fails until a test sets it back; reading doesn't count it down.
 */
let mockUnreadable = 0;
let mockKeepsSecrets = false;
/**
 * Stops writes but not removals: `markEnded` falls back on removing the issuer when it can't write
 * its mark.
 */
let mockSettingsFull = false;
const mockClearHomescreen = jest.fn();

jest.mock('@/platform/storage/secureStore', () => ({
  secureStore: {
    get: async (key: string) => {
      if (mockUnreadable > 0) throw new Error('locked');
      return mockSecrets.get(key) ?? null;
    },
    // Slower than a removal, as sealing a secret is.
    set: async (key: string, value: string) => {
      // Without the queue in `storedTokens`, a write begun before a sign-out would land after its
      // removal.
      await new Promise((resolve) => setTimeout(resolve, 5));
      mockSecrets.set(key, value);
    },
    remove: async (key: string) => {
      if (mockKeepsSecrets) throw new Error('locked');
      mockSecrets.delete(key);
    },
  },
}));
jest.mock('@/platform/storage/keyValueStore', () => ({
  keyValueStore: {
    get: async (key: string) => mockSettings.get(key) ?? null,
    set: async (key: string, value: string) => {
      if (mockSettingsFull) throw new Error('full');
      mockSettings.set(key, value);
    },
    remove: async (key: string) => void mockSettings.delete(key),
  },
}));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test/v1',
  apiEnabled: true,
}));
jest.mock('@/platform/system/nativeWidgets', () => ({
  clearHomescreenWidgetData: () => mockClearHomescreen(),
}));

const ACCESS = 'pelmora.auth.access';
const REFRESH = 'pelmora.auth.refresh';
const PINS = 'pelmora.homescreen.pinned';

let tokens: typeof Tokens;

/** Resets all in-memory state, as a restart does. */
function restart() {
  // The modules start afresh, while a reference taken earlier goes on with its old state.
  jest.resetModules();
  tokens = jest.requireActual<typeof Tokens>('./tokens');
}

beforeEach(() => {
  mockSecrets.clear();
  mockSettings.clear();
  mockUnreadable = 0;
  mockClearHomescreen.mockClear();
  // Without the matching issuer, a load would delete the stored pair instead of returning it.
  mockSettings.set('pelmora.auth.apiBase', 'https://api.test/v1');
  restart();
});

afterEach(() => jest.useRealTimers());

const store = (access: string | null, refresh: string | null, into = mockSecrets) => {
  if (access) into.set(ACCESS, access);
  if (refresh) into.set(REFRESH, refresh);
};

test('a session survives a restart and ends with a sign-out, which keeps the pins', async () => {
  mockSettings.set(PINS, 'w1');
  await tokens.saveTokens('a1', 'r1');
  restart();
  expect(await tokens.hasSession()).toBe(true);
  expect(tokens.authHeader()).toEqual({ Authorization: 'Bearer a1' });
  await tokens.clearTokens({ keepHomescreenPins: true });
  // Keeping the pins doesn't spare the widget data, which `clearTokens` clears in either case.
  expect([mockSettings.get(PINS), mockClearHomescreen.mock.calls.length]).toEqual(['w1', 1]);
  restart();
  expect(await tokens.hasSession()).toBe(false);
});

test('a sign-out right after a sign-in leaves nothing behind', async () => {
  // Not awaited, so that the sign-out comes while the write is pending; `change` puts the removal
  // behind it.
  void tokens.saveTokens('a1', 'r1');
  await tokens.clearTokens();
  expect(mockSecrets.size).toBe(0);
});

test.each([
  ['the key store', false],
  ['both stores', true],
])('a sign-out that %s refused still holds after a restart', async (_, full) => {
  await tokens.saveTokens('a1', 'r1');
  [mockKeepsSecrets, mockSettingsFull] = [true, full];
  await tokens.clearTokens();
  [mockKeepsSecrets, mockSettingsFull] = [false, false];
  expect(mockSecrets.size).toBe(2);
  restart();
  // If the key store alone refused, the load finds the ended mark. If both did, the mark is
  // missing, but so is the issuer, and a pair without one is deleted.
  expect(await tokens.loadTokens()).toBe(false);
  expect(mockSecrets.size).toBe(0);
  // A sign-in must lift the mark, or the next start would delete the new pair too.
  await tokens.saveTokens('a2', 'r2');
  restart();
  expect(await tokens.loadTokens()).toBe(true);
});

describe('a tab that missed the sign-out in another one', () => {
  let stale: typeof Tokens;

  beforeEach(async () => {
    await tokens.saveTokens('a1', 'r1');
    // Still holds a1 and r1 under its own session number, which the sign-out below doesn't change.
    stale = tokens;
    restart();
    await tokens.loadTokens();
    await tokens.clearTokens();
  });

  test('does not bring the session back with a refresh', async () => {
    // The session number still matches in this tab, so it is the epoch check in
    // `storeRenewedTokens` that stops the write.
    await stale.renewTokens(stale.currentSession(), 'a2', 'r2');
    expect(mockSecrets.size).toBe(0);
  });

  test("neither overwrites, takes over nor ends the next person's session", async () => {
    await tokens.saveTokens('next', 'refresh-of-next');
    await stale.renewTokens(stale.currentSession(), 'a2', 'r2');
    // The stored token differs from 'r2' and would pass for a renewed one, if the epoch check
    // didn't turn it down.
    expect(await stale.takeNewerTokens('r2')).toBe(false);
    // Clears this tab's memory, while `endStoredSession` leaves the stored pair alone because the
    // epoch is over.
    await stale.checkOtherTabs();
    expect(stale.hasTokens()).toBe(false);
    restart();
    await tokens.loadTokens();
    expect(tokens.authHeader()).toEqual({ Authorization: 'Bearer next' });
  });
});

test('a refresh token alone is a session, an access token alone is none', async () => {
  store(null, 'r1');
  expect(await tokens.loadTokens()).toBe(true);
  expect(tokens.authHeader()).toEqual({});

  mockSecrets.clear();
  store('a1', null);
  restart();
  expect(await tokens.loadTokens()).toBe(false);
  expect([tokens.takeSessionLoadIssue(), tokens.takeSessionLoadIssue()]).toEqual([
    'partial_pair',
    null,
  ]);
  expect(mockSecrets.size).toBe(0);
});

test('the key store is asked three times, and nothing is deleted when it never answers', async () => {
  jest.useFakeTimers();
  store('a1', 'r1');
  mockUnreadable = 1;
  const late = tokens.loadTokens();
  // With pauses of 300 and 600 ms, the reads come at 0, 300 and 900 ms. At 899 two have failed,
  // and the third finds the store readable.
  await jest.advanceTimersByTimeAsync(899);
  mockUnreadable = 0;
  await jest.advanceTimersByTimeAsync(1);
  expect(await late).toBe(true);

  restart();
  mockUnreadable = 1;
  const never = tokens.loadTokens();
  await jest.advanceTimersByTimeAsync(900);
  expect(await never).toBe(false);
  expect(tokens.takeSessionLoadIssue()).toBe('keychain_unreadable');
  // Unreadable doesn't mean empty: a later start may still read the pair.
  expect(mockSecrets.size).toBe(2);
});

test('a sign-out while the key store is still being read wins', async () => {
  store('a1', 'r1');
  const loading = tokens.loadTokens();
  // Queues its removal before the load has read a token, and `readWithRetry` waits for that queue.
  await tokens.clearTokens();
  expect(await loading).toBe(false);
  expect(tokens.hasTokens()).toBe(false);
});

test.each([
  ['another service', 'https://old.test/v1', 'api_base_changed'],
  ['a first start', null, null],
])('%s: nothing of before is kept', async (_, base, issue) => {
  // A missing issuer leads to the same deletion as a different one, but is not reported as an
  // issue.
  if (base) mockSettings.set('pelmora.auth.apiBase', base);
  else mockSettings.delete('pelmora.auth.apiBase');
  mockSettings.set(PINS, 'w1');
  store('a1', 'r1');
  expect(await tokens.loadTokens()).toBe(false);
  expect(tokens.takeSessionLoadIssue()).toBe(issue);
  expect([mockSecrets.size, mockSettings.has(PINS)]).toEqual([0, false]);
  expect(mockClearHomescreen).toHaveBeenCalledTimes(1);
});

test('plain copies of older builds move into the key store', async () => {
  store('a1', 'r1', mockSettings);
  expect(await tokens.loadTokens()).toBe(true);
  expect([...mockSecrets.values()]).toEqual(['a1', 'r1']);
  expect(mockSettings.has(ACCESS) || mockSettings.has(REFRESH)).toBe(false);
});

test('a lost session is told to every listener, once, and only when there was one', async () => {
  const reasons: string[] = [];
  // One listener that throws must not keep the next from being told.
  tokens.onSessionLost(() => {
    throw new Error('screen');
  });
  tokens.onSessionLost((reason) => reasons.push(reason));
  await tokens.loseSession('no_refresh_token');
  await tokens.saveTokens('a1', 'r1');
  await tokens.loseSession('refresh_rejected');
  await tokens.loseSession('refresh_rejected');
  expect(reasons).toEqual(['refresh_rejected']);
});

test('the fallback transport lasts for one release', async () => {
  // Fetched at each call, so that it is the instance that the current `tokens` uses.
  const load = () => jest.requireActual<typeof FallbackTransport>('./transport/fallbackTransport');
  load().enableFallbackTransport();
  restart();
  // Needed although no pair is stored: the load restores the transport choice first.
  await tokens.loadTokens();
  expect(load().isFallbackTransport()).toBe(true);
  mockSettings.set('pelmora.net.fallbackTransport', '1:embedded');
  restart();
  await tokens.loadTokens();
  expect(load().isFallbackTransport()).toBe(false);
});
