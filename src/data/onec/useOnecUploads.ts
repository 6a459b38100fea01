import { useEffect, useEffectEvent, useRef } from 'react';
import { onecUploads, type OnecUpload } from '@/api/data/onecUploads';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useLoad } from '@/lib/async/useLoad';
import { createSessionStore } from '@/lib/state/sessionReset';
import { sameJson } from '@/lib/state/store';
import type { PickedDocument } from '@/platform/files/pickers.types';
import { guardUnload } from '@/platform/system/unloadGuard';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { isActiveUpload, latestUpload, throttleProgress } from './onecUpload';

const POLL_MS = 3000;
const RETRY_MS = 30_000;

export type OnecSending = { name: string; sent: number; total: number };
export type OnecUploadsHandle = ReturnType<typeof useOnecUploads>;

type Options = {
  orgId: string;
  pointId: string;
  enabled: boolean;
  /** Once for each upload that was seen running and has ended. */
  onSettled: () => void;
};

/** What each point is being sent. It outlives the screen, or a second file could be sent beside the first. */
const sendings = createSessionStore<Partial<Record<string, OnecSending>>>({});

/** The newest file that the service has accepted, and what it was sent to. */
const accepted = createSessionStore<{ key: string; upload: OnecUpload } | null>(null);

function setSending(key: string, sending: OnecSending | undefined) {
  sendings.set({ ...sendings.get(), [key]: sending });
}

/** Follows a point's uploads of 1C files, and sends new ones. */
export function useOnecUploads({ orgId, pointId, enabled, onSettled }: Options) {
  const key = enabled ? `${orgId}|${pointId}` : null;
  const {
    data: state,
    status,
    refresh,
    setData,
  } = useLoad(key, () => onecUploads.state(orgId, pointId), { isSame: sameJson });
  const sending = sendings.useValue()[key ?? ''] ?? null;
  const isSending = sending !== null;
  const items = state?.items;
  const running = items?.some(isActiveUpload) ?? false;

  // Also after a failed first load: the upload row is missing until one succeeds.
  useForegroundPoll(refresh, {
    enabled: running || status === 'error',
    intervalMs: running ? POLL_MS : RETRY_MS,
    restartKey: key,
  });

  const seenActive = useRef(new Set<string>());
  const settled = useEffectEvent(onSettled);
  useEffect(() => {
    for (const item of items ?? []) {
      if (isActiveUpload(item)) seenActive.current.add(item.id);
      else if (seenActive.current.delete(item.id)) settled();
    }
  }, [items]);

  // Followed from the reply itself, so that a failed reload can't lose it.
  const followAccepted = useStableCallback(() => {
    const { key: target, upload: created } = accepted.get() ?? {};
    if (!created || target !== key) return;
    setData((old) => ({
      ...old,
      items: [created, ...old.items.filter(({ id }) => id !== created.id)],
    }));
  });
  useEffect(() => accepted.subscribe(followAccepted), [followAccepted]);

  // Reloads when the sending ends, also by a failure: the file may have arrived although its reply didn't.
  const reload = useStableCallback(() => void refresh().catch(() => {}));
  useEffect(() => (isSending ? reload : undefined), [isSending, reload]);

  function upload(file: PickedDocument): Promise<void> {
    const { name } = file;
    const target = `${orgId}|${pointId}`;
    const releasePage = guardUnload();
    setSending(target, { name, sent: 0, total: file.size ?? 0 });
    const report = throttleProgress((sent, total) => {
      // A report that arrives after the end must not bring the progress back.
      if (sendings.get()[target]) setSending(target, { name, sent, total });
    });
    return onecUploads
      .upload(orgId, pointId, file, report)
      .then((created) => accepted.set({ key: target, upload: created }))
      .finally(() => {
        releasePage();
        setSending(target, undefined);
      });
  }

  return {
    state,
    sending,
    latest: latestUpload(items ?? []),
    processing: running || isSending,
    upload,
  };
}
