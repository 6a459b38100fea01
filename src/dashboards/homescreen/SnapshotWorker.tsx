/*
 * Ties the snapshot sync to React: one sync lives as long as the component, and hears of pins, the
 * organisation and returns to the foreground.
 */
import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { useCurrentOrgId } from '@/session/currentOrg';
import { usePinnedWidgets } from '../homescreenPins';
import { createSnapshotSync } from './snapshotSync';

/** Renders nothing. While it is mounted, the home screen's widgets get fresh images. */
export default function SnapshotWorker() {
  const orgId = useCurrentOrgId();
  const pins = usePinnedWidgets();
  const sync = useRef<ReturnType<typeof createSnapshotSync>>(null);

  useEffect(() => {
    const started = createSnapshotSync();
    sync.current = started;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void started.onForeground();
    });
    return () => {
      subscription.remove();
      started.stop();
    };
  }, []);

  // Effects run in order, so on mounting the sync above already exists. `void` keeps the promise
  // from being taken for a cleanup function.
  useEffect(() => void sync.current?.follow(orgId, pins), [orgId, pins]);
  return null;
}
