import { track } from '@/analytics/analytics';
import { chat } from '@/api/assistant/chat';
import { setLastConversation, type ChatTenant } from '@/session/chatTenant';
import { messagesForPendingConversation, messagesFromConversation } from '../messages/message';
import type { ChatCore } from './chatCore';
import { monitorChatJob } from './monitorChatJob';

export type OpenOrigin = 'history' | 'restore' | 'push';

type Opening = { id: string; from: OpenOrigin; onNothingToShow: () => void };

/** Fills a screen that was just reset to this conversation, and follows its running job. */
export async function loadConversation(core: ChatCore, tenant: ChatTenant, opening: Opening) {
  const { id, from, onNothingToShow } = opening;
  track('chat_conversation_opened', { from });
  const isCurrent = core.guard();
  try {
    const readMessages = async () => (await chat.conversation(tenant.orgId, id)).messages;
    const [activeJobs, firstRecords] = await Promise.all([
      chat.activeJobs(tenant.orgId),
      readMessages(),
    ]);
    const job = activeJobs.find(({ conversation_id }) => conversation_id === id);
    // A question that nobody is answering: its job may have ended after the messages were read.
    const mayHaveAnswer = !job && firstRecords.at(-1)?.role === 'user';
    const records = mayHaveAnswer ? await readMessages() : firstRecords;
    if (!isCurrent()) return;

    setLastConversation(tenant, id);
    const answer = records.filter(({ role }) => role === 'assistant').at(-1);
    if (!job && records.length === 0) onNothingToShow();
    core.update({
      activeJobs,
      loading: false,
      answerTarget: answer ? { conversationId: id, messageId: answer.id } : null,
      messages: job
        ? messagesForPendingConversation(records, job.question, Boolean(job.result))
        : messagesFromConversation(records),
    });
    if (!job) return;
    const run = core.beginRun(
      job.id,
      job.question ? { question: job.question, attachments: [] } : null,
    );
    void monitorChatJob(core, tenant, run, job);
  } catch {
    if (!isCurrent()) return;
    onNothingToShow();
    core.update({ loading: false, loadError: id });
  }
}
