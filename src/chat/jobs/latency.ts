import { createSessionMap } from '@/lib/state/sessionReset';

const MAX_MARKS = 50;

const askedAt = createSessionMap<string, number>();

export function markChatAsked(jobId: string, at = Date.now()): void {
  askedAt.set(jobId, at);
  const [oldest] = askedAt.keys();
  if (askedAt.size > MAX_MARKS && oldest !== undefined) askedAt.delete(oldest);
}

/** The time since the question was asked, once; nothing for a job resumed after a restart. */
export function takeChatLatency(jobId: string, at = Date.now()): number | undefined {
  const asked = askedAt.get(jobId);
  askedAt.delete(jobId);
  return asked === undefined ? undefined : at - asked;
}
