import { useEffect } from 'react';
import { reportClientError } from '@/analytics/analytics';
import { isOutcomeUnknown } from '@/api/errors';
import type { EditIds } from '@/api/organisation/grants';
import { t } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { orgGuard } from '@/session/orgGuard';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { useForegroundReload } from '@/ui/timing/appActive';
import { failure } from '@/ui/tokens/haptics';
import {
  changeAccess,
  loadAccess,
  useAccessChanges,
  withChanges,
  type ListOwner,
} from './accessChanges';

export type GrantEditor = ReturnType<typeof useGrantEditor>;

/** One editable grant list: the dashboards of a member, or the members of a dashboard. */
export function useGrantEditor(orgId: string, owner: ListOwner) {
  const load = useLoad([orgId, ...Object.entries(owner).flat()].join(':'), () =>
    loadAccess(orgId, owner),
  );
  const { data, status } = load;
  const changes = useAccessChanges();
  const isMounted = useMountGuard();
  useForegroundReload(load.refresh);
  const loadFailed = status === 'error';
  useEffect(() => {
    if (loadFailed) failure();
  }, [loadFailed]);

  async function update(edit: EditIds) {
    if (!data) return;
    const isSameOrg = orgGuard();
    try {
      // Not the rendered list: two taps may come before the next render.
      const saved = await changeAccess(orgId, owner, withChanges(data, owner), edit);
      if (saved) load.setData(() => saved);
    } catch (error) {
      if (!isSameOrg()) return;
      // A closed editor has shown the access as changed, so there a mere "no connection" wouldn't do.
      if (isMounted()) return notifySaveFailed(error, 'edge', t('dm.accessNotChanged'));
      reportClientError(error, 'save_failed');
      notifyFailed(t(isOutcomeUnknown(error) ? 'dm.accessUnclear' : 'dm.accessNotChanged'));
    }
  }

  return {
    /** Undefined until the list has loaded. */
    granted: data && withChanges(data, owner, changes),
    loadFailed,
    retry: load.retry,
    /** Ignored until the list has loaded. */
    update: (edit: EditIds) => void update(edit),
  };
}
