import { flag, id, numberOrZero, shape, text, textOrNull } from '../reply';

export type AgentDialog = {
  id: string;
  title: string | null;
  /** "service" marks the read-only dialog with product news. */
  kind: string;
  pinned: boolean;
  /** Set on an assignment's thread, which is not part of the dialog list. */
  assignment_id: string | null;
  /** The last message, as markdown. */
  preview: string | null;
  /** Only in search results: the matching passage and its message. */
  match_text: string | null;
  match_message_id: string | null;
  created_at: string;
  last_message_at: string | null;
  last_read_at: string | null;
};

export const readDialog = shape<AgentDialog>({
  id,
  title: textOrNull,
  kind: text,
  pinned: flag,
  assignment_id: textOrNull,
  preview: textOrNull,
  match_text: textOrNull,
  match_message_id: textOrNull,
  created_at: text,
  last_message_at: textOrNull,
  last_read_at: textOrNull,
});

export type DialogFile = {
  id: string;
  /** Inside the dialog's workspace; questions and answers refer to the file by it. */
  path: string;
  size_bytes: number;
  mime: string;
};

export const readDialogFile = shape<DialogFile>({
  id,
  path: id,
  size_bytes: numberOrZero,
  mime: text,
});
