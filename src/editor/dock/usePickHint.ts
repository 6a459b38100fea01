/*
 * Shows the pick hint once the active dock has settled on a loaded, idle chat with no messages,
 * drafts, pick or error, and hides it when one of these changes.
 */
import { useEffect, useState } from 'react';
import { createStore } from '@/lib/state/store';
import type { ChangeChat } from '../changeChat/useDashboardChangeChat';
import type { DashEditor } from '../inline/dashEditor';

/** Explains the pick button once, to someone who has never used the editor on this dashboard. */
export function usePickHint(editor: DashEditor, chat: ChangeChat, active: boolean): boolean {
  const [hint] = useState(() => createStore(false));
  const settled = editor.ui.useSelector((ui) => ui.settled);
  const untouched = editor.comments.state.useSelector(
    ({ drafts, pick }) => drafts.length === 0 && !pick,
  );
  const due =
    settled &&
    active &&
    untouched &&
    chat.loaded &&
    !chat.busy &&
    chat.messages.length === 0 &&
    !chat.localError;
  // `takeHint` uses up the editor's single hint, so it must run only when `due` is true.
  useEffect(() => hint.set(due && editor.takeHint()), [editor, hint, due]);
  return hint.useValue();
}
