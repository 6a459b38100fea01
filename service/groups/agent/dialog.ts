/*
 * Creates stored dialogs with their defaults and turns dialogs and files into the shapes that are
 * sent out.
 */
import { randomUUID } from 'node:crypto';
import type { AgentDialog } from '../../../src/api/agent/dialog.ts';
import type { Language } from '../../language.ts';
import { inLanguage } from '../../world/names.ts';
import type { StoredDialog, StoredFile } from './records.ts';

type NewDialog = Pick<StoredDialog, 'personId' | 'created_at'> & Partial<StoredDialog>;

/**
 * The given fields are spread last and so win over the defaults. The two arrays are new on each
 * call, so dialogs don't share them.
 */
export function createDialog(fields: NewDialog): StoredDialog {
  return {
    id: randomUUID(),
    kind: 'dialog',
    title: null,
    pinned: false,
    assignment_id: null,
    last_read_at: null,
    messages: [],
    files: [],
    ...fields,
  };
}

export function answerFile({ id, path, mime, bytes }: StoredFile) {
  // The name is what follows the last slash; a path without one is kept whole, since -1 + 1 is 0.
  return { id, path, mime, name: path.slice(path.lastIndexOf('/') + 1), size: bytes.length };
}

/**
 * A message created exactly at the read mark counts as read.
 */
export function unreadCount({ messages, last_read_at }: StoredDialog): number {
  return messages.filter(
    ({ role, created_at }) => role === 'assistant' && created_at > (last_read_at ?? ''),
  ).length;
}

export function dialogReply(dialog: StoredDialog, language: Language): AgentDialog {
  const { id, kind, title, pinned, assignment_id, created_at, last_read_at, messages } = dialog;
  // Messages are stored oldest first, so this is the newest, or undefined in an empty dialog.
  const last = messages.at(-1);
  return {
    id,
    kind,
    title: title && inLanguage(title, language),
    pinned,
    assignment_id,
    preview: last ? inLanguage(last.text, language) : null,
    match_text: null,
    match_message_id: null,
    created_at,
    last_message_at: last?.created_at ?? null,
    last_read_at,
  };
}
