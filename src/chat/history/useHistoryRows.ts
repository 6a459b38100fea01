/*
 * Debounces the inputs, asks for the conversations and keeps the last accepted rows while newer
 * ones load. `settled` records which query finished and how, and null means that the first outcome
 * is still awaited.
 */
import { useEffect, useState } from 'react';
import { chat, type ConversationSummary } from '@/api/assistant/chat';
import { createReplyOrder } from '@/lib/async/replyOrder';
import { sameJson } from '@/lib/state/store';

const DEBOUNCE_MS = 250;

type Inputs = { orgId: string | null; open: boolean; query: string; revision: number };

/** The conversations that match `query`, reloaded behind the rows whenever `revision` rises. */
export function useHistoryRows({ orgId, open, query, revision }: Inputs) {
  const [rows, setRows] = useState<ConversationSummary[]>([]);
  const [settled, setSettled] = useState<{ query: string; failed: boolean } | null>(null);
  const [order] = useState(createReplyOrder);
  // A closed list wants null, which differs from '', so opening it again with the same query
  // counts as a change and shows loading.
  const wanted = open ? query : null;
  const [asked, setAsked] = useState(wanted);
  // Setting state while rendering makes React render again at once, so the old outcome is never
  // shown for the new query.
  if (asked !== wanted) {
    setAsked(wanted);
    if (open) setSettled(null);
  }

  // `revision` is left out on purpose: a reload must not drop the replies before it, or frequent
  // reloads could keep the list from settling.
  useEffect(() => order.dropAll, [order, open, query]);

  useEffect(() => {
    if (!open || !orgId) return undefined;
    const timer = setTimeout(() => {
      const reply = order.begin();
      chat.conversations(orgId, query.trim()).then(
        (fresh) => {
          if (!reply.accept()) return;
          setRows((old) => (sameJson(old, fresh) ? old : fresh));
          setSettled((old) =>
            old?.query === query && !old.failed ? old : { query, failed: false },
          );
        },
        () => reply.giveUp() && setSettled({ query, failed: true }),
      );
    }, DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [open, orgId, query, revision, order]);

  return {
    rows,
    loading: orgId !== null && settled === null,
    failed: settled?.failed === true,

    /** Shows a saved title or pin at once, pinned rows first. */
    applySummary({ id, title, pinned }: ConversationSummary) {
      // A reply already under way may still carry the old title or pin and would undo this change.
      order.dropAll();
      setRows((old) =>
        old
          .map((row) => (row.id === id ? { ...row, title, pinned } : row))
          .sort((one, other) => Number(other.pinned) - Number(one.pinned)),
      );
    },
  };
}
