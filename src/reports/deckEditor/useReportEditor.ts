import { useEffect, useState, useSyncExternalStore } from 'react';
import type { ReportEditorIdentity, ReportEditorState } from '../../api/assistant/reportEditor';
import { useT } from '../../i18n/translate';
import { createPersistedFamily } from '../../platform/storage/persisted';
import { useMe } from '../../session/me';
import { useForegroundPoll } from '../../ui/timing/foregroundPoll';
import { createDeckEditSession, type StopTarget } from './deckEditSession';

const POLL_MS = 2500;

const drafts = createPersistedFamily<string>((id) => `report-draft:${id}`, {
  lifetime: 'session',
  fallback: '',
  parse: (stored) => (typeof stored === 'string' ? stored : undefined),
});

export type DeckEditor = ReturnType<typeof useReportEditor>;

/** The state of one deck's editor, polled while mounted. Key the caller by the identity: it is read once. */
export function useReportEditor(identity: ReportEditorIdentity) {
  const t = useT();
  const { userId } = useMe();
  const [draft] = useState(() => drafts(`${userId}:${identity.orgId}:${identity.artifactId}`));
  const [session] = useState(() => createDeckEditSession(identity, draft));
  const text = useSyncExternalStore(draft.subscribe, draft.get);
  const snapshot = useSyncExternalStore(session.store.subscribe, session.store.get);
  const { state, failed, mutation, sending, pendingOrder } = snapshot;

  useEffect(() => session.open(), [session]);
  useEffect(() => void draft.load(), [draft]);
  useForegroundPoll(session.refresh, { enabled: true, intervalMs: POLL_MS });

  const serviceWork = state?.busy ? (state.busy_kind === 'reorder' ? 'reorder' : 'edit') : null;
  const stopTarget = sending ?? runningRequestOf(state, userId);
  return {
    state,
    draft: text,
    changeDraft: (next: string) => void draft.set(next),
    acknowledgedAttachments: snapshot.acknowledgedAttachments,
    error: failed || state?.reorder_error ? t('common.unexpectedError') : null,
    pendingOrder:
      pendingOrder && pendingOrder.revision === state?.revision ? pendingOrder.ids : null,
    busy: mutation !== null || serviceWork !== null,
    reordering: mutation === 'reorder' || serviceWork === 'reorder',
    aiBusy: mutation === 'edit' || serviceWork === 'edit',
    canStop: stopTarget !== null,
    stop: async () => stopTarget !== null && session.stop(stopTarget),
    refresh: session.retry,
    send: session.send,
    reorder: session.reorder,
    restore: session.restore,
  };
}

/** Colleagues share the conversation, but each can stop only their own request. */
function runningRequestOf(state: ReportEditorState | null, userId: unknown): StopTarget | null {
  const message = state?.messages.find(
    ({ role, request_id, status, author }) =>
      role === 'user' &&
      request_id &&
      (status === 'pending' || status === 'running') &&
      author?.id === userId,
  );
  return message?.request_id ? { request_id: message.request_id, text: message.text } : null;
}
