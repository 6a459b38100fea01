/*
 * Polls an assignment and reloads the engine's dialog when the assignment's signature changed, the
 * last reload is over 30 seconds old, or an answer is unfinished. The ref carries the last
 * reload's signature and stopwatch from one poll to the next.
 */
import { useRef } from 'react';
import { startStopwatch } from '@/lib/async/stopwatch';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { verifyingKey } from '../../answer/verification/verification';
import { loadAssignment } from '../../stores/assignments';
import type { DialogEngine } from '../engine/dialogEngine';
import type { DialogItem } from '../engine/dialogItems';

const THREAD_POLL_MS = 4000;
const THREAD_RELOAD_MS = 30_000;

function isUnfinished(item: DialogItem): boolean {
  if (item.kind !== 'answer') return false;
  const { verification, widgets = [] } = item.message;
  return verifyingKey(verification) !== null || widgets.some(({ status }) => status === 'drawing');
}

/** Polls the assignment, which is cheap, and reloads its thread only when something may have changed. */
export function useThreadPoll(
  orgId: string,
  assignmentId: string | null,
  engine: DialogEngine,
  enabled: boolean,
) {
  // Infinity makes the first poll due whatever the signature is.
  const reloaded = useRef({ elapsedMs: () => Infinity, signature: '' });

  async function poll(isAlive: () => boolean) {
    if (!assignmentId) return;
    const assignment = await loadAssignment(orgId, assignmentId).catch(() => null);
    // A failed load gives ":0", the same as an assignment that has no release and isn't running.
    const signature = `${assignment?.last_release?.at ?? ''}:${assignment?.running ? 1 : 0}`;
    const isDue =
      signature !== reloaded.current.signature ||
      reloaded.current.elapsedMs() > THREAD_RELOAD_MS ||
      engine.store.get().items.some(isUnfinished);
    // Asked after the await, because the poll may have ended while the assignment was loading.
    if (!isDue || !isAlive()) return;
    await engine.reload();
    // Written only after the reload succeeds, so a rejected one leaves the old values to compare
    // with.
    reloaded.current = { elapsedMs: startStopwatch(), signature };
  }

  useForegroundPoll(poll, { enabled, intervalMs: THREAD_POLL_MS, restartKey: assignmentId });
}
