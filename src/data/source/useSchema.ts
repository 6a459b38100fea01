/*
 * Loads the schema state of a connected database and offers the actions on it: checking again and
 * answering a change. Checks and answers go through one single-flight runner, so one `busy` flag
 * covers them all. The data is also reloaded when the app returns to the foreground.
 */
import { useEffect } from 'react';
import { connections } from '@/api/data/connections';
import { unexpectedErrorMessage } from '@/api/errors';
import { t } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import { useForegroundReload } from '@/ui/timing/appActive';
import type { SourceItem } from '../connections/sourceItem';

type SchemaAction = 'accept_additive' | 'keep_pinned';

export type Schema = ReturnType<typeof useSchema>;

/** How the tables of a connected database have drifted since they were chosen. Idle for other systems. */
export function useSchema(orgId: string, { sys, bindingId }: SourceItem) {
  const isDatabase = sys.custom === 'pg';
  // A null key keeps the load idle. The key joins both ids, so a change of either loads anew.
  const { data, status, refresh, setData } = useLoad(
    isDatabase ? `${orgId}|${bindingId}` : null,
    () => connections.schema(orgId, bindingId),
  );
  const [busy, run] = useSingleFlight();
  // Reports when the status turns to an error, not on every render.
  useEffect(() => {
    if (status === 'error') reportFailedCheck();
  }, [status]);
  useForegroundReload(refresh);

  const check = () => run(() => refresh().catch(reportFailedCheck));

  async function save(action: SchemaAction) {
    const saved = t(action === 'keep_pinned' ? 'mng.src.schemaKept' : 'mng.src.schemaAccepted');
    const outcome = await saveWithFeedback(
      () => connections.resolveSchema(orgId, bindingId, action),
      { saved },
    );
    // The service's answer replaces the data, so the card changes without another load. After a
    // failure the old state stays and can be answered again.
    if (outcome.ok) setData(() => outcome.value);
  }

  return {
    data,
    firstCheck: isDatabase && status === 'loading',
    busy,
    check,
    resolve: (action: SchemaAction) => run(() => save(action)),
  };
}

function reportFailedCheck() {
  showToast(unexpectedErrorMessage(), 'edge', 'error');
}
