import { useEffect, useState } from 'react';
import { connections } from '@/api/data/connections';
import { unexpectedErrorMessage } from '@/api/errors';
import { t } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import type { SourceItem } from '../connections/sourceItem';

export type Schema = ReturnType<typeof useSchema>;

/** How the tables of a connected database have drifted since they were chosen. Idle for other systems. */
export function useSchema(orgId: string, { sys, bindingId }: SourceItem) {
  const isDatabase = sys.custom === 'pg';
  const { data, status, refresh, setData } = useLoad(
    isDatabase ? `${orgId}|${bindingId}` : null,
    () => connections.schema(orgId, bindingId),
  );
  const [busy, setBusy] = useState(false);
  useEffect(() => {
    if (status === 'error') reportFailedCheck();
  }, [status]);

  async function check() {
    setBusy(true);
    await refresh().catch(reportFailedCheck);
    setBusy(false);
  }

  async function resolve(action: 'accept_additive' | 'keep_pinned') {
    setBusy(true);
    const saved = t(action === 'keep_pinned' ? 'mng.src.schemaKept' : 'mng.src.schemaAccepted');
    const outcome = await saveWithFeedback(
      () => connections.resolveSchema(orgId, bindingId, action),
      { saved },
    );
    if (outcome.ok) setData(() => outcome.value);
    setBusy(false);
  }

  return { data, firstCheck: isDatabase && status === 'loading', busy, check, resolve };
}

function reportFailedCheck() {
  showToast(unexpectedErrorMessage(), 'edge', 'error');
}
