import {
  id,
  listOrEmpty,
  number,
  numberOrZero,
  orElse,
  orNull,
  shape,
  string,
  strings,
  text,
  textOrNull,
} from '../reply';
import { readAnswer, type AgentAnswer } from './answer';

export type AgentAttachment = { path: string; name: string; size: number; mime: string };

export type AgentFeedback = {
  rating: 'up' | 'down';
  stars?: number;
  reason?: string | null;
  comment?: string | null;
};

/** A small HTML page that the service draws for an answer. */
export type AgentWidget = {
  id: string;
  /** "short": under the short text; "full": at the marker with its `position`, from 1. */
  slot: string;
  position: number;
  /** "drawing", "failed", or anything else for a finished widget. */
  status: string;
  html: string | null;
  data?: unknown;
  accent: string | null;
  title: string | null;
};

export type AgentVerification = {
  /** "checking" and "fixing", then "ok", "fixed" or "unconfirmed". */
  status: string;
  /** The texts before the correction. */
  previous?: { short: string; full: string } | null;
  changes?: string[];
  issues?: string[];
};

export type AgentMessage = {
  id: string;
  /** "user" for a question; anything else is an answer. */
  role: string;
  text: string;
  created_at: string;
  attachments?: AgentAttachment[];
  answer: AgentAnswer | null;
  widgets?: AgentWidget[];
  verification?: AgentVerification | null;
  feedback?: AgentFeedback | null;
};

const readWidget = shape<AgentWidget>({
  id,
  slot: text,
  position: orElse(number, 1),
  status: text,
  html: textOrNull,
  accent: textOrNull,
  title: textOrNull,
});

const readVerification = shape<AgentVerification>({
  status: string,
  previous: orNull(shape({ short: text, full: text })),
  changes: strings,
  issues: strings,
});

export const readFeedback = orNull(shape<AgentFeedback>({ stars: orElse(number, undefined) }));

export const readMessage = shape<AgentMessage>({
  id,
  role: text,
  text,
  created_at: text,
  attachments: listOrEmpty(
    shape<AgentAttachment>({ path: id, name: text, size: numberOrZero, mime: text }),
  ),
  answer: orNull(readAnswer),
  widgets: listOrEmpty(readWidget),
  verification: orNull(readVerification),
  feedback: readFeedback,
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
  steps: strings,
  answer: orNull(readMessage),
  error_code: textOrNull,
  error_message: textOrNull,
  created_at: text,
});
