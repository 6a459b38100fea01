import type { ChatQuestion } from '@/api/assistant/chat';
import type { AttachmentPayload } from '@/api/attachmentPayload';
import { id, shape, string } from '@/api/reply';

/** A question that the service has not confirmed yet. */
export type PendingChatJob<Attachment = AttachmentPayload> = {
  /** The progress id, which becomes the job's id. */
  id: string;
  originOrgId: string;
  userId: string;
  question: string;
  conversationId: string | null;
  replyToMessageId?: string;
  quotedText?: string;
  /** The answer whose files are asked for again. */
  retryMessageId?: string;
  attachments: Attachment[];
};

/** The body is in `file`, too large for the key-value store. */
export type StoredAttachment = { name: string; mime: string; file?: string; data_b64?: string };

export type StoredChatJob = PendingChatJob<StoredAttachment>;

const optional = (value: unknown) => (value == null ? undefined : string(value));

const readAttachment = shape<StoredAttachment>({
  name: string,
  mime: string,
  file: optional,
  data_b64: optional,
});

/** Throws on anything doubtful: half a question must not be sent. */
export const readStoredJob = shape<StoredChatJob>({
  id,
  originOrgId: string,
  userId: string,
  question: string,
  conversationId: (value) => (value === null ? null : string(value)),
  replyToMessageId: optional,
  quotedText: optional,
  retryMessageId: optional,
  attachments: (list) => (list as unknown[]).map(readAttachment),
});

/** The same for the first attempt and for every restart. */
export function startBodyOf(job: PendingChatJob): ChatQuestion {
  return {
    question: job.question,
    conversation_id: job.conversationId,
    attachments: job.attachments,
    progress_id: job.id,
    ...(job.replyToMessageId && { reply_to_message_id: job.replyToMessageId }),
    ...(job.quotedText && { quoted_text: job.quotedText }),
    ...(job.retryMessageId && { retry_message_id: job.retryMessageId }),
  };
}
