/*
 * Holds the rules for uploads that need no React: which of them still run, which one to show,
 * whether a file may be sent and how often progress is passed on. One table of stages decides both
 * the label of a status and whether it counts as active, so a status added there also keeps the
 * hook polling.
 */
import type { OnecUpload } from '@/api/data/onecUploads';
import type { TextKey } from '@/i18n/dictionary';

const PROGRESS_EVERY_MS = 250;

const STAGE_KEYS: ReadonlyMap<string, TextKey> = new Map([
  ['receiving', 'mng.onec.stageReceiving'],
  ['queued', 'mng.onec.stageQueued'],
  ['extracting', 'mng.onec.stageExtracting'],
  ['importing', 'mng.onec.stageImporting'],
]);

export function stageKey(status: string): TextKey | null {
  return STAGE_KEYS.get(status) ?? null;
}

export function isActiveUpload({ status }: OnecUpload): boolean {
  return STAGE_KEYS.has(status);
}

/**
 * An active upload wins even when an ended one stands before it. Without an active one the first
 * is taken, and an empty list gives undefined.
 */
export function latestUpload(uploads: OnecUpload[]): OnecUpload | undefined {
  return uploads.find(isActiveUpload) ?? uploads[0];
}

/** Why a file isn't worth sending. One of unknown size is left to the service. */
export function checkFile(
  { name, size }: { name: string; size?: number },
  maxBytes: number | null,
): 'notDt' | 'empty' | 'tooBig' | null {
  if (!/.\.dt$/i.test(name)) return 'notDt';
  if (size === 0) return 'empty';
  return size !== undefined && maxBytes !== null && size > maxBytes ? 'tooBig' : null;
}

export function wholeMegabytes(bytes: number): number {
  // Rounds to the nearest whole number: 1,500,000 bytes give 1, and less than half a megabyte
  // gives 0.
  return Math.round(bytes / 1_048_576);
}

/** Passes on at most one report per percent and per 250 ms, and always the last. */
export function throttleProgress(report: (sent: number, total: number) => void, now = Date.now) {
  let last = { at: 0, percent: -1 };
  return (sent: number, total: number) => {
    // While the total is 0 the percentage stays 0, so just the first report gets through.
    const percent = total > 0 ? Math.floor((sent / total) * 100) : 0;
    const due = percent !== last.percent && now() - last.at >= PROGRESS_EVERY_MS;
    if (!due && !(total > 0 && sent >= total)) return;
    last = { at: now(), percent };
    report(sent, total);
  };
}
