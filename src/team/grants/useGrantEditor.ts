import { useEffect, useEffectEvent, useState } from 'react';
import { reportClientError } from '@/analytics/analytics';
import type { EditIds } from '@/api/organisation/grants';
import { t } from '@/i18n/translate';
import { orgGuard } from '@/session/orgGuard';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { useForegroundReload } from '@/ui/timing/appActive';
import { failure } from '@/ui/tokens/haptics';
import { createGrantSaver, grantSavesSettled, type GrantList } from './grantSaver';

type Options = GrantList & {
  /** Names the list; a new key discards the old one. */
  resetKey: string;
};

type Saver = ReturnType<typeof createGrantSaver>;
type State = { key: string; granted?: string[]; saver?: Saver; loadFailed?: boolean };

export type GrantEditor = ReturnType<typeof useGrantEditor>;

/** One editable grant list: the dashboards of a member, or the members of a dashboard. */
export function useGrantEditor({ resetKey, load, save }: Options) {
  const [attempt, setAttempt] = useState(0);
  const key = `${resetKey}:${attempt}`;
  const [state, setState] = useState<State>({ key });
  if (state.key !== key) setState({ key });

  // Captures this key's `load` and `save`: a late save must never write into the next key's list.
  const open = useEffectEvent(() => {
    let active = true;
    const isSameOrg = orgGuard();
    const patch = (next: Partial<State>) => active && setState((old) => ({ ...old, ...next }));
    const onLoaded = (initial: string[]) => {
      const saver = createGrantSaver({
        initial,
        load,
        save,
        onChange: (granted) => patch({ granted }),
        onFailure(error) {
          if (!isSameOrg()) return;
          // A closed editor has shown the access as changed, so there a mere "no connection" wouldn't do.
          const message = t('dm.accessNotChanged');
          if (active) return notifySaveFailed(error, 'edge', message);
          reportClientError(error, 'save_failed');
          notifyFailed(message);
        },
      });
      patch({ granted: initial, saver });
    };
    grantSavesSettled()
      .then(load)
      .then(onLoaded, () => {
        if (active) failure();
        patch({ loadFailed: true });
      });
    return () => {
      active = false;
    };
  });
  useEffect(() => open(), [key]);
  useForegroundReload(async () => state.saver?.reload());

  return {
    granted: state.granted ?? [],
    loaded: state.granted !== undefined,
    loadFailed: state.loadFailed ?? false,
    retry: () => setAttempt((count) => count + 1),
    /** Ignored until the list has loaded. */
    update: (change: EditIds) => state.saver?.update(change),
  };
}
