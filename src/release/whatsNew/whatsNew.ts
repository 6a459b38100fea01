import { isRecord } from '@/lib/isRecord';
import { createSessionStore, onSessionReset } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { createPersisted } from '@/platform/storage/persisted';

export const WHATS_NEW_RELEASE = 'agents-2026-11';
export const RELEASE_AT = Date.parse('2026-11-23T22:40:00Z');

export type WhatsNewState = { pending: boolean; open: boolean; closable: boolean };

const CLOSED: WhatsNewState = { pending: false, open: false, closable: false };

const state = createStore(CLOSED);

// A release is pending per installation, but whoever signs in next may be a newcomer or have no agents.
onSessionReset(() => state.set({ ...CLOSED, pending: state.get().pending }));

const record = createPersisted<{ release?: unknown; state?: unknown }>('pelmora.whatsNew', {
  lifetime: 'device',
  fallback: {},
  parse: (stored) => (isRecord(stored) ? stored : undefined),
});

const remember = (pending: boolean) =>
  record.set({ release: WHATS_NEW_RELEASE, state: pending ? 'pending' : 'seen' });

export const useWhatsNew = state.useValue;

/** True while the page is visible, not merely open: the app below must stay usable if its code never arrives. */
export const whatsNewCovers = createSessionStore(false);

/** Only someone who was signed in when this release first started has anything to compare it with. */
export async function prepareWhatsNew(hadSession: boolean): Promise<void> {
  const stored = await record.load();
  const isKnown = stored.release === WHATS_NEW_RELEASE;
  const pending = isKnown ? stored.state === 'pending' : hadSession;
  if (!isKnown) await remember(pending);
  state.set({ ...state.get(), pending });
}

export function showPendingWhatsNew() {
  const { pending, open } = state.get();
  if (pending && !open) state.set({ pending, open: true, closable: false });
}

export function openWhatsNew() {
  const { pending, open } = state.get();
  if (!open) state.set({ pending, open: true, closable: true });
}

export function closeWhatsNew() {
  if (state.get().pending) void remember(false);
  state.set(CLOSED);
}
