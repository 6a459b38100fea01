import type { AttachmentPayload } from '../attachmentPayload';
import { api } from '../client';
import { path, serviceUrl } from '../path';
import type { AnswerPresentation } from './answer';

export type ChatConversationSummary = {
  id: string;
  title: string;
  last_message_at: string;
  unread: boolean;
  pinned: boolean;
  file_count: number;
};

export type ChatFeedback = {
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
  feedback?: ChatFeedback | null;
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

/** Conversations with the AI about the business. */
export const chat = {
  conversations: (org: string, search?: string) =>
    api<ChatConversationSummary[]>(
      search
        ? path`/orgs/${org}/chat/conversations?q=${search}`
        : path`/orgs/${org}/chat/conversations`,
    ),

  conversation: (org: string, conversation: string) =>
    api<ChatConversation>(path`/orgs/${org}/chat/conversations/${conversation}`),

  updateConversation: (
    org: string,
    conversation: string,
    body: { title: string } | { pinned: boolean },
  ) =>
    api<ChatConversationSummary>(path`/orgs/${org}/chat/conversations/${conversation}`, {
      method: 'PATCH',
      body,
    }),

  feedback: (org: string, conversation: string, message: string, body: ChatFeedback) =>
    api<ChatFeedback>(
      path`/orgs/${org}/chat/conversations/${conversation}/messages/${message}/feedback`,
      { method: 'PUT', body },
    ),

  markRead: (org: string, conversation: string, messageId: string) =>
    api(path`/orgs/${org}/chat/conversations/${conversation}/read`, {
      method: 'POST',
      body: { message_id: messageId },
    }),

  ask: (org: string, body: object) => api(path`/orgs/${org}/chat/ask`, { method: 'POST', body }),

  /** Idempotent by `progress_id`. */
  startJob: (org: string, body: ChatQuestion) =>
    api<ChatJob>(path`/orgs/${org}/chat/jobs`, { method: 'POST', body }),

  activeJobs: (org: string) => api<ChatJob[]>(path`/orgs/${org}/chat/jobs`),

  job: (org: string, job: string) => api<ChatJob>(path`/orgs/${org}/chat/jobs/${job}`),

  cancelJob: (org: string, job: string) =>
    api<ChatJob>(path`/orgs/${org}/chat/jobs/${job}/cancel`, { method: 'POST' }),

  progress: (org: string, progressId: string) =>
    api(path`/orgs/${org}/chat/progress/${progressId}`),

  fileUrl: (org: string, file: string) => serviceUrl(path`/orgs/${org}/chat/files/${file}`),
};
