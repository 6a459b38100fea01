/*
 * Sends the requests about AI conversations and turns replies that carry conversations, messages,
 * feedback or jobs into typed records through readers built with `shape`. A question is started as
 * a job under a `progress_id` that the caller picks; the same id then serves to look the job up or
 * cancel it. The answer arrives in the job's `result`, read by the same reader as the messages of
 * a stored conversation, so both can be shown alike. Nothing is kept here between calls: following
 * a job to its end is up to the caller.
 */
import type { AttachmentPayload } from '../attachmentPayload';
import { api } from '../client';
import { startsJob } from '../jobs/startJob';
import { path, serviceUrl } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  numberOrZero,
  oneOf,
  orElse,
  orNull,
  shape,
  string,
  strings,
  text,
  textOrNull,
} from '../reply';
import { readPresentation, type AnswerPresentation } from './answer';

export type ConversationSummary = {
  id: string;
  title: string;
  last_message_at: string;
  unread: boolean;
  pinned: boolean;
  file_count: number;
};

export type AnswerFeedback = {
  rating: 'up' | 'down';
  reason: string | null;
  comment: string | null;
};

export type ChatFile = { id: string; filename: string; size_bytes: number; mime: string };

export type ChatMessageRecord = {
  id: string;
  role: 'user' | 'assistant';
  text: string;
  created_at: string;
  presentation?: AnswerPresentation | null;
  feedback?: AnswerFeedback | null;
  /** "preparing" while the answer's files are being made, "failed" when that did not work. */
  files_status?: string | null;
  files?: ChatFile[] | null;
  reply_to_message_id?: string | null;
  quoted_text?: string | null;
};

export type ChatConversation = { id: string; title: string; messages: ChatMessageRecord[] };

export type ChatJob = {
  /** The `progress_id` that the question was sent with. */
  id: string;
  /** "succeeded", "failed" or "cancelled" at the end; anything else means that it goes on. */
  status: string;
  /**
   * May be null even for a readable job, whereas a `result` must name its conversation: after a
   * question without one, take the id from there.
   */
  conversation_id: string | null;
  question: string;
  created_at?: string;
  steps: string[];
  error?: { code: string; message: string } | null;
  /** May be set before the job ends: the answer's files come later than its text. */
  result?: { conversation_id: string; message: ChatMessageRecord; verified?: boolean } | null;
};

export type ChatQuestion = {
  question: string;
  conversation_id: string | null;
  attachments: AttachmentPayload[];
  progress_id: string;
  reply_to_message_id?: string;
  quoted_text?: string;
  retry_message_id?: string;
};

const readSummary = shape<ConversationSummary>({
  id,
  title: text,
  last_message_at: text,
  unread: flag,
  pinned: flag,
  file_count: numberOrZero,
});

const readFeedback = shape<AnswerFeedback>({
  rating: oneOf(['up', 'down']),
  reason: textOrNull,
  comment: textOrNull,
});

const readMessage = shape<ChatMessageRecord>({
  id,
  // Whatever is not exactly "user" counts as the assistant: "user" stays, while "system" or a
  // missing role becomes "assistant". The role therefore can't make a message unreadable.
  role: (role) => (role === 'user' ? role : 'assistant'),
  text,
  created_at: text,
  presentation: orNull(readPresentation),
  feedback: orNull(readFeedback),
  files_status: textOrNull,
  files: listOrEmpty(
    shape<ChatFile>({ id, filename: string, size_bytes: numberOrZero, mime: text }),
  ),
  reply_to_message_id: textOrNull,
  quoted_text: textOrNull,
});

const readConversation = shape<ChatConversation>({
  id,
  title: text,
  messages: listOf(readMessage),
});

/**
 * `id`, `status` and `steps` are what following a job relies on. `error` and `result` may be null,
 * and `created_at` falls back to undefined, so a job that has only just begun can be read too.
 */
const readJob = shape<ChatJob>({
  id,
  status: string,
  conversation_id: textOrNull,
  question: text,
  created_at: orElse(string, undefined),
  steps: strings,
  error: orNull(shape<NonNullable<ChatJob['error']>>({ code: string, message: text })),
  result: orNull(
    shape<NonNullable<ChatJob['result']>>({ conversation_id: id, message: readMessage }),
  ),
});

/** Conversations with the AI about the business. */
export const chat = {
  // An empty search is falsy and takes the plain path, so clearing the search field lists the
  // conversations without a `q`.
  conversations: (org: string, search?: string) =>
    api(
      search
        ? path`/orgs/${org}/chat/conversations?q=${search}`
        : path`/orgs/${org}/chat/conversations`,
    ).then(listOf(readSummary)),

  conversation: (org: string, conversation: string) =>
    api(path`/orgs/${org}/chat/conversations/${conversation}`).then(readConversation),

  // The reply is read as a summary, without messages: it can replace an entry of the list but not
  // an open `ChatConversation`.
  updateConversation: (
    org: string,
    conversation: string,
    body: { title: string } | { pinned: boolean },
  ) =>
    api(path`/orgs/${org}/chat/conversations/${conversation}`, {
      method: 'PATCH',
      body,
    }).then(readSummary),

  // A PUT of the whole feedback: `reason` and `comment` have to be given each time, as null where
  // there is none.
  feedback: (org: string, conversation: string, message: string, body: AnswerFeedback) =>
    api(path`/orgs/${org}/chat/conversations/${conversation}/messages/${message}/feedback`, {
      method: 'PUT',
      body,
    }).then(readFeedback),

  // Names the message in the body, not in the path. Sending it again marks the same message, hence
  // `repeats`.
  markRead: (org: string, conversation: string, messageId: string) =>
    api(path`/orgs/${org}/chat/conversations/${conversation}/read`, {
      method: 'POST',
      body: { message_id: messageId },
      repeats: true,
    }),

  // The reply is passed on unread, so the caller has to check its form. Without `repeats`, unlike
  // `cancelJob`: the body is any object and need not hold an id by which a second sending could be
  // recognised.
  ask: (org: string, body: object) => api(path`/orgs/${org}/chat/ask`, { method: 'POST', body }),

  /** Idempotent by `progress_id`. */
  startJob: (org: string, body: ChatQuestion) =>
    api(path`/orgs/${org}/chat/jobs`, { ...startsJob, body }).then(readJob),

  activeJobs: (org: string) => api(path`/orgs/${org}/chat/jobs`).then(listOf(readJob)),

  job: (org: string, job: string) => api(path`/orgs/${org}/chat/jobs/${job}`).then(readJob),

  // Go by the status in the reply instead of assuming "cancelled": the job may have ended before
  // the request arrived.
  cancelJob: (org: string, job: string) =>
    api(path`/orgs/${org}/chat/jobs/${job}/cancel`, { method: 'POST', repeats: true }).then(
      readJob,
    ),

  progress: (org: string, progressId: string) =>
    api(path`/orgs/${org}/chat/progress/${progressId}`),

  // Sends nothing; it gives the address at once, not a promise.
  fileUrl: (org: string, file: string) => serviceUrl(path`/orgs/${org}/chat/files/${file}`),
};
