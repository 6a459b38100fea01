import { isRecord } from '../../lib/isRecord';
import { id, listOrEmpty, orNull, shape, string, text, textOrNull } from '../reply';

export type AgentAttachment = { path: string; name: string; size: number; mime: string };

export type AgentFeedback = {
  rating: 'up' | 'down';
  stars?: number;
  reason?: string | null;
  comment?: string | null;
};

export type AgentAnswer = {
  /** Markdown, as is `full`. */
  short?: string | null;
  full?: string | null;
  title?: string | null;
  assignments?: { id: string; change_id?: string | null }[] | null;
  review?: { change?: { id: string } | null } | null;
  /** Only in the service dialog. */
  service?: { cover?: string | null; action?: string | null } | null;
};

export type AgentMessage = {
  id: string;
  /** "user" for a question; anything else is an answer. */
  role: string;
  text: string;
  created_at: string;
  attachments?: AgentAttachment[];
  answer: AgentAnswer | null;
  feedback?: AgentFeedback | null;
};

export const readMessage = shape<AgentMessage>({
  id,
  role: text,
  text,
  created_at: text,
  answer: (value) => (isRecord(value) ? value : null),
});

export type AgentJob = {
  /** The `progress_id` that the question was sent with. */
  id: string;
  dialog_id: string;
  dialog_title: string | null;
  question_message_id: string;
  /** "succeeded", "failed" or "cancelled" at the end; anything else means that it goes on. */
  status: string;
  steps: string[];
  /** May arrive before the job has ended, while it is still being verified. */
  answer: AgentMessage | null;
  error_code: string | null;
  error_message: string | null;
  created_at: string;
};

export const readJob = shape<AgentJob>({
  id,
  dialog_id: id,
  dialog_title: textOrNull,
  question_message_id: text,
  status: string,
  steps: listOrEmpty(string),
  answer: orNull(readMessage),
  error_code: textOrNull,
  error_message: textOrNull,
  created_at: text,
});
