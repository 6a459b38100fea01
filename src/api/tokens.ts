import { apiEnabled } from '@/platform/network/service';
import { isEpochOver, joinEpoch, onEpochChange } from '@/platform/storage/sessionEpoch';
import { removeSessionValues } from '@/platform/storage/sessionValues';
import { clearHomescreenWidgetData } from '@/platform/system/nativeWidgets';
import {
  endStoredSession,
  loadStoredTokens,
  readRefreshToken,
  removeHomescreenPins,
  storeRenewedTokens,
  storeTokens,
  type SessionLoadIssue,
} from './storedTokens';
import { forgetTokenAge, loadTokenAge, noteTokenIssued } from './tokenAge';
import { restoreFallbackTransport } from './transport/fallbackTransport';

export type SessionLostReason = 'no_refresh_token' | 'refresh_rejected' | 'ended_in_other_tab';

/** A sign-in or a request waits no longer than this for its tokens to be stored; the write goes on. */
const STORE_WAIT_MS = 2_000;

let accessToken: string | null = null;
let refreshToken: string | null = null;
let held = false;
let takenOver = false;
let session = 0;
let loadIssue: SessionLoadIssue | null = null;
const lostListeners = new Set<(reason: SessionLostReason) => void>();

/** Changes at every sign-in and sign-out; work started under an older value is stale. */
export function currentSession(): number {
  return session;
}

export function hasTokens(): boolean {
  return accessToken !== null || refreshToken !== null;
}

export type TokenPair = { access: string | null; refresh: string | null };

/** A copy of the tokens, for requests that must be sent after the session has ended locally. */
export function heldTokens(): TokenPair {
  return { access: accessToken, refresh: refreshToken };
}

export function authHeader(): { Authorization?: string } {
  return accessToken ? { Authorization: `Bearer ${accessToken}` } : {};
}

/** In whose name a request is sent. It stays theirs, though they may sign out before it can go. */
export type Sender = { session: number; signature: { Authorization?: string } };

export function currentSender(): Sender {
  return { session, signature: authHeader() };
}

/** Rejects when the phone's key store can't be read. */
export async function getRefreshToken(): Promise<string | null> {
  return refreshToken ?? readRefreshToken();
}

/** Whether this device holds a session; asked at every start. */
export async function hasSession(): Promise<boolean> {
  return apiEnabled ? loadTokens() : false;
}

export async function loadTokens(): Promise<boolean> {
  await restoreFallbackTransport();
  if (accessToken && refreshToken) return true;
  const loadingFor = session;
  loadIssue = null;
  await joinEpoch();
  const [stored] = await Promise.all([loadStoredTokens(), loadTokenAge()]);
  // A sign-in or a sign-out meanwhile is newer than what was read.
  if (loadingFor !== session) return held;
  loadIssue = stored.issue ?? null;
  accessToken = stored.access;
  if (!stored.refresh) return false;
  refreshToken = stored.refresh;
  held = true;
  return true;
}

/** Why the last start found no session; cleared on read. */
export function takeSessionLoadIssue(): SessionLoadIssue | null {
  const issue = loadIssue;
  loadIssue = null;
  return issue;
}

/** Begins the session of a sign-in. */
export async function saveTokens(access: string, refresh: string): Promise<void> {
  session += 1;
  const stored = keep(access, refresh, storeTokens);
  // Whoever was signed in before may have left without a sign-out.
  void removeSessionValues();
  await stored;
}

/** Stores a refreshed pair; false when the session that requested it is over. */
export async function renewTokens(
  renewedSession: number,
  access: string,
  refresh: string,
): Promise<boolean> {
  if (renewedSession !== session) return false;
  await keep(access, refresh, storeRenewedTokens);
  return true;
}

function keep(access: string, refresh: string, store: typeof storeTokens): Promise<void> {
  accessToken = access;
  refreshToken = refresh;
  held = true;
  takenOver = false;
  noteTokenIssued();
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, STORE_WAIT_MS);
    void store(access, refresh).then(() => {
      clearTimeout(timer);
      return resolve();
    });
  });
}

/** Whether the pair came from another tab: it may have expired since that tab stored it. */
export function areTokensTakenOver(): boolean {
  return takenOver;
}

/**
 * Takes over the pair that another tab of the same browser has renewed meanwhile; false when the refused token
 * is still the last one.
 */
export async function takeNewerTokens(refused: string): Promise<boolean> {
  const refusedIn = session;
  const stored = await loadStoredTokens().catch(() => null);
  await loadTokenAge();
  if (await isEpochOver()) return false;
  if (refusedIn !== session || !stored?.refresh || stored.refresh === refused) return false;
  accessToken = stored.access;
  refreshToken = stored.refresh;
  takenOver = true;
  return true;
}

/** Ends the session on this device. */
export async function clearTokens({ keepHomescreenPins = false } = {}): Promise<void> {
  session += 1;
  accessToken = null;
  refreshToken = null;
  held = false;
  forgetTokenAge();
  await endStoredSession();
  try {
    if (!keepHomescreenPins) await removeHomescreenPins();
  } finally {
    clearHomescreenWidgetData();
  }
}

export function onSessionLost(listener: (reason: SessionLostReason) => void): () => void {
  lostListeners.add(listener);
  return () => void lostListeners.delete(listener);
}

/** Ends a session that the service rejects, and notifies the listeners. */
export async function loseSession(reason: SessionLostReason): Promise<void> {
  const wasHeld = held;
  await clearTokens({ keepHomescreenPins: true });
  // Someone who signed in meanwhile must not be thrown out.
  if (!wasHeld || held) return;
  for (const listener of lostListeners) {
    try {
      listener(reason);
    } catch {}
  }
}

/** Ends this tab's session if another tab has signed out, or has signed somebody in. */
export async function checkOtherTabs(): Promise<void> {
  const checked = session;
  if (held && (await isEpochOver()) && checked === session) await loseSession('ended_in_other_tab');
}

export function followOtherTabs(): void {
  onEpochChange(() => void checkOtherTabs());
}
