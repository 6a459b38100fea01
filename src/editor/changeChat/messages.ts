/*
 * Picks messages out of a conversation by job and kind, leaving the given list unchanged; position
 * in the array, not a timestamp, decides which one is the latest.
 */
import type { ChangeChatMessage } from '@/api/dashboards/dashboardChanges';

/** The job's latest message that passes the test. */
export function lastJobMessage(
  messages: readonly ChangeChatMessage[],
  jobId: string,
  passes: (message: ChangeChatMessage) => boolean = () => true,
): ChangeChatMessage | undefined {
  return messages.findLast((message) => message.job_id === jobId && passes(message));
}

export const questionOf = (messages: readonly ChangeChatMessage[], jobId: string) =>
  lastJobMessage(messages, jobId, ({ kind }) => kind === 'question');

/**
 * A user's own message of kind 'answer' is passed over, even when it comes last.
 */
export const answerOf = (messages: readonly ChangeChatMessage[], jobId: string) =>
  lastJobMessage(messages, jobId, ({ role, kind }) => role !== 'user' && kind === 'answer');

export const withoutSnapshots = (messages: readonly ChangeChatMessage[]) =>
  messages.filter(({ kind }) => kind !== 'plan_snapshot');
