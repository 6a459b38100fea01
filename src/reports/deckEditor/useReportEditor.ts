/*
 * Joins a deck's edit session, its stored draft and the signed-in user into the one object that
 * the editor's UI works with. The session's store supplies both the service's state and the local
 * work in progress, and the hook folds these into flags such as busy, reordering and stoppable.
 * Actions go straight to the session, whose store then drives the next render.
 */
import { useEffect, useState } from 'react';
import type { ReportEditorIdentity, ReportEditorState } from '@/api/assistant/reportEditor';
import { createStoredDrafts } from '@/composer/message/storedDrafts';
import { useT } from '@/i18n/translate';
import { useStoreValue } from '@/lib/state/store';
import { useMe } from '@/session/me';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { createDeckEditSession, type StopTarget } from './deckEditSession';

const POLL_MS = 2500;

const drafts = createStoredDrafts((id) => `report-draft:${id}`);

export type DeckEditor = ReturnType<typeof useReportEditor>;

/** The state of one deck's editor, polled while mounted. Key the caller by the identity: it is read once. */
export function useReportEditor(identity: ReportEditorIdentity) {
  const t = useT();
  const { userId } = useMe();
  // The key includes the user and the organisation, so people who share a device don't see each
  // other's drafts. The initialiser runs once per mount, which keeps the draft and the session
  // below stable across renders.
  const [draft] = useState(() => drafts(`${userId}:${identity.orgId}:${identity.artifactId}`));
  const [session] = useState(() => createDeckEditSession(identity, draft));
  const { state, failed, failureText, mutation, sending, pendingOrder } = useStoreValue(
    session.store,
  );

  // What `open` returns serves as the effect's cleanup, so the arrow function must keep returning
  // it.
  useEffect(() => session.open(), [session]);
  useForegroundPoll(session.refresh, { enabled: true, intervalMs: POLL_MS });

  const serviceWork = state?.busy ? (state.busy_kind === 'reorder' ? 'reorder' : 'edit') : null;
  // A message still being sent comes before a running request found in the polled state.
  const stopTarget = sending ?? runningRequestOf(state, userId);
  // A local order counts only for the revision it was made on: one made on revision 7 is dropped
  // once the state reports 8. A session failure takes precedence over the service's
  // `reorder_error`.
  return {
    state,
    draft,
    error: failed ? failureText : state?.reorder_error ? t('common.unexpectedError') : null,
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
  // A message without a `request_id` is passed over, as there would be nothing to name in the stop
  // call.
  const message = state?.messages.find(
    ({ role, request_id, status, author }) =>
      role === 'user' &&
      request_id &&
      (status === 'pending' || status === 'running') &&
      author?.id === userId,
  );
  return message?.request_id ? { request_id: message.request_id, text: message.text } : null;
}
