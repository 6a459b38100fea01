import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { onecUploads } from '../../api/data/onecUploads';
import { sameJson } from '../../lib/state/store';
import { useLoad } from '../../lib/async/useLoad';
import type { PickedDocument } from '../../platform/files/pickers.types';
import { useForegroundPoll } from '../../ui/timing/foregroundPoll';
import { isActiveUpload, latestUpload, throttleProgress } from './onecUpload';

const POLL_MS = 3000;

export type OnecSending = { name: string; sent: number; total: number };
export type OnecUploadsHandle = ReturnType<typeof useOnecUploads>;

type Options = {
  orgId: string;
  pointId: string;
  enabled: boolean;
  /** Once for each upload that was seen running and has ended. */
  onSettled: () => void;
};

/** Follows a point's uploads of 1C files, and sends new ones. */
export function useOnecUploads({ orgId, pointId, enabled, onSettled }: Options) {
  const key = enabled ? `${orgId}|${pointId}` : null;
  const {
    data: state,
    status,
    refresh,
    setData,
  } = useLoad(key, () => onecUploads.state(orgId, pointId), { isSame: sameJson });
  const [sending, setSending] = useState<OnecSending | null>(null);
  const items = state?.items;
  const running = items?.some(isActiveUpload) ?? false;

  // Also after a failed first load: the upload row is missing until one succeeds.
  useForegroundPoll(refresh, {
    enabled: running || status === 'error',
    intervalMs: POLL_MS,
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

  function upload(file: PickedDocument): Promise<void> {
    const { name } = file;
    setSending({ name, sent: 0, total: file.size ?? 0 });
    // A report that arrives after the end must not bring the progress back.
    const report = throttleProgress((sent, total) =>
      setSending((old) => old && { name, sent, total }),
    );
    return onecUploads
      .upload(orgId, pointId, file, report)
      .then((created) => {
        // Followed from the reply itself, so that a failed reload can't lose it.
        setData((old) => ({
          ...old,
          items: [created, ...old.items.filter(({ id }) => id !== created.id)],
        }));
      })
      .finally(() => {
        setSending(null);
        // After a failure too: the file may have arrived although its reply didn't.
        refresh().catch(() => {});
      });
  }

  return {
    state,
    sending,
    latest: latestUpload(items ?? []),
    processing: running || sending !== null,
    upload,
  };
}
