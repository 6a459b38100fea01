import type { AttachmentPayload } from '../attachmentPayload';
import { api } from '../client';
import { path } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  number,
  numberOrNull,
  numberOrZero,
  orNull,
  shape,
  text,
  textOrNull,
} from '../reply';

/** Names one editable deck; `artifactId` is the id of its attachment. */
export type ReportEditorIdentity = { orgId: string; notificationId: string; artifactId: string };

export type ReportEditorSlide = {
  /** Stable across revisions. */
  id: string;
  /** Its page in this revision's file, from 0. */
  index: number;
  title: string;
};

export type ReportEditorMessage = {
  id: string;
  /** "user"; anything else is the assistant. */
  role: string;
  text: string;
  request_id: string | null;
  /** "pending", "running" or "failed"; other values mean nothing to the client. */
  status: string;
  author: { id: string; name: string; avatar_url: string | null } | null;
  selected_slide_id: string | null;
  attachments: { id: string; name: string; size_bytes: number }[];
  /** The revision that an answer produced. */
  version_revision: number | null;
};

export type ReportEditorChange = {
  /** "created", "removed" or "moved"; anything else is an edit. */
  kind: string;
  title: string;
  description: string;
  slide_index: number | null;
  /** The page in the revision before. */
  previous_slide_index: number | null;
};

export type ReportEditorVersion = { revision: number; changes: ReportEditorChange[] };

export type ReportEditorState = {
  title: string;
  revision: number;
  slides: ReportEditorSlide[];
  /** Oldest first. */
  messages: ReportEditorMessage[];
  versions: ReportEditorVersion[];
  busy: boolean;
  /** "reorder"; anything else is an AI edit. */
  busy_kind: string | null;
  /** Truthy when the last reorder failed on the service. */
  reorder_error?: unknown;
  schedule_id: string | null;
};

/** Every change names the revision that it was made on, and an id that makes repeating it safe. */
export type DeckChangeRequest = { request_id: string; base_revision: number };

export type PendingEditRequest = DeckChangeRequest & {
  text: string;
  selected_slide_id: string | null;
  attachments?: AttachmentPayload[];
};

const readMessage = shape<ReportEditorMessage>({
  id,
  role: text,
  text,
  request_id: textOrNull,
  status: text,
  author: orNull(shape({ id: text, name: text, avatar_url: textOrNull })),
  selected_slide_id: textOrNull,
  attachments: listOrEmpty(shape({ id: text, name: text, size_bytes: numberOrZero })),
  version_revision: numberOrNull,
});

const readChange = shape<ReportEditorChange>({
  kind: text,
  title: text,
  description: text,
  slide_index: numberOrNull,
  previous_slide_index: numberOrNull,
});

const readState = shape<ReportEditorState>({
  title: text,
  revision: number,
  slides: listOf(shape<ReportEditorSlide>({ id, index: number, title: text })),
  messages: listOrEmpty(readMessage),
  versions: listOrEmpty(
    shape<ReportEditorVersion>({ revision: number, changes: listOrEmpty(readChange) }),
  ),
  busy: flag,
  busy_kind: textOrNull,
  schedule_id: textOrNull,
});

const editorPath = ({ orgId, notificationId, artifactId }: ReportEditorIdentity) =>
  path`/orgs/${orgId}/notifications/${notificationId}/artifacts/${artifactId}/editor`;

function post(deck: ReportEditorIdentity, action: string, body?: object) {
  const prefix = editorPath(deck);
  // An invalid half must leave the whole path empty, which the client refuses.
  return api(prefix && action && prefix + action, { method: 'POST', body, repeats: true }).then(
    readState,
  );
}

/** The AI editor of a delivered deck. Every call replies with the deck's whole state. */
export const reportEditor = {
  get: (deck: ReportEditorIdentity) => api(editorPath(deck)).then(readState),

  send: (deck: ReportEditorIdentity, body: PendingEditRequest) => post(deck, '/messages', body),

  cancel: (deck: ReportEditorIdentity, requestId: string) =>
    post(deck, path`/messages/${requestId}/cancel`),

  reorder: (deck: ReportEditorIdentity, body: DeckChangeRequest & { slide_ids: string[] }) =>
    post(deck, '/reorder', body),

  restore: (deck: ReportEditorIdentity, body: DeckChangeRequest & { revision: number }) =>
    post(deck, '/restore', body),
};
