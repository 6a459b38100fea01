/*
 * Pure rules for the update flow, with no state of their own: which status a set of flags amounts
 * to, whether a check is due, and whether to prompt. The provider and the updater supply the facts
 * and act on the answers.
 */
import type { UpdatesState } from '@/platform/version/updates.types';

export const OTA_FOREGROUND_CHECK_INTERVAL_MS = 900_000;

export type OtaStatus =
  | 'disabled'
  | 'ready'
  | 'restarting'
  | 'downloading'
  | 'checking'
  | 'available'
  | 'emergency'
  | 'error'
  | 'current'
  | 'idle';

export type OtaUiState = { status: OtaStatus; progressPercent?: number };

export function deriveOtaUiState(
  input: UpdatesState & { enabled: boolean; emergency: boolean },
): OtaUiState {
  // The order of these lines is the priority, and the first match wins. A failed download of a
  // known update, for instance, shows 'available' and not 'error', so the action offered is the
  // download.
  if (!input.enabled) return { status: 'disabled' };
  if (input.pending) return { status: 'ready' };
  if (input.restarting) return { status: 'restarting' };
  if (input.downloading)
    return { status: 'downloading', progressPercent: percentOf(input.progress) };
  if (input.checking || input.startingUp) return { status: 'checking' };
  if (input.available) return { status: 'available' };
  if (input.emergency) return { status: 'emergency' };
  if (input.failed) return { status: 'error' };
  return { status: input.lastCheckedAt ? 'current' : 'idle' };
}

/**
 * Clamps before rounding, so 1.2 gives 100 and -0.1 gives 0. Unknown progress stays undefined,
 * which the card treats differently from 0.
 */
function percentOf(progress: number | undefined): number | undefined {
  return progress === undefined ? undefined : Math.round(Math.min(1, Math.max(0, progress)) * 100);
}

export function shouldCheckForUpdate(
  last: Date | undefined,
  now = new Date(),
  intervalMs = OTA_FOREGROUND_CHECK_INTERVAL_MS,
): boolean {
  // With no earlier time a check is due at once; exactly 15 minutes after the last one also counts
  // as due.
  return !last || now.getTime() - last.getTime() >= intervalMs;
}

export function shouldPromptReadyUpdate(
  input: Record<'pending' | 'foreground' | 'promptedThisLaunch', boolean>,
): boolean {
  return input.pending && input.foreground && !input.promptedThisLaunch;
}
