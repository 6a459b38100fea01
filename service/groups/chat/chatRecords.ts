/*
 * Keeps each member's chat conversations in memory and turns them into what the client receives.
 * `chatRecords` hands out live arrays and objects: the chat routes and jobs push messages and set
 * fields on them directly, with no separate save. An `Asker` joins organisation, member, language
 * and time, and answers are computed from it, which lets the samples be answered as if hours ago.
 * `keptMessages` and `toRecord` are applied on reading and leave the stored messages unchanged.
 */
import { randomUUID } from 'node:crypto';
import type { ChatMessageRecord } from '../../../src/api/assistant/chat.ts';
import { analyse, type Asker } from '../../analyst/analyse.ts';
import { QUESTIONS } from '../../analyst/phrases.ts';
import { notFound } from '../../http/failure.ts';
import type { Call } from '../../http/routes.ts';
import type { Job } from '../../jobs/job.ts';
import { say } from '../../language.ts';
import type { Service } from '../../service.ts';
import { hasRole, membershipOf } from '../../world/access.ts';
import type { Member } from '../../world/records.ts';

/**
 * The two file fields are left out because `toRecord` derives them from `job` and `csv`.
 */
export type Message = Omit<ChatMessageRecord, 'files' | 'files_status'> & {
  /** The job of a question, or the one that prepares an answer's file. */
  job?: Job;
  /**
   * The file's content. It is set together with the answer, while the job may still be running.
   */
  csv?: string;
};

export type Conversation = {
  id: string;
  title: string;
  pinned: boolean;
  /**
   * The message up to which the member has read, or null before that. A conversation is unread
   * while its latest answer has another id.
   */
  readId: string | null;
  messages: Message[];
};

const SAMPLES = [
  { topics: ['reviews'], hoursAgo: 120 },
  { topics: ['bestSellers'], hoursAgo: 50 },
  { topics: ['revenue', 'comparePoints'], hoursAgo: 22 },
] as const;

export function createConversation(question: string): Conversation {
  // Line breaks and runs of spaces become one space before the cut at 80 characters, so a long
  // question still gives a one-line title.
  const title = question.replace(/\s+/g, ' ').slice(0, 80);
  return { id: randomUUID(), title, pinned: false, readId: null, messages: [] };
}

/**
 * The table is returned beside the message, so the caller can decide whether to make a file of it.
 */
export function answerTo(question: string, asker: Asker) {
  const { text, presentation, table } = analyse(question, asker);
  const created_at = new Date(asker.now).toISOString();
  const message: Message = { id: randomUUID(), role: 'assistant', text, presentation, created_at };
  return { message, table };
}

/** A conversation that is already answered and read. */
function pastConversation(questions: string[], asker: Asker): Conversation {
  // A question takes the time of its own answer, so the pair stays together in the past.
  const messages = questions.flatMap((text): Message[] => {
    const { message } = answerTo(text, asker);
    return [{ id: randomUUID(), role: 'user', text, created_at: message.created_at }, message];
  });
  // The spread comes first, so the messages and `readId` replace the empty ones of a new
  // conversation. Marking the last answer as read keeps samples from showing as unread.
  return {
    ...createConversation(questions[0] ?? ''),
    messages,
    readId: messages.at(-1)?.id ?? null,
  };
}

/** Each member's conversations with the analyst. */
export function chatRecords({ world, clock }: Service) {
  // The key is the member object, not an id: putting a new object in its place would start the
  // history over.
  const byMember = new WeakMap<Member, Conversation[]>();

  function askerOf(call: Call): Asker {
    return { ...membershipOf(world, call, 'user'), language: call.language, now: clock.ms() };
  }

  /** Directors and supervisors of the sample restaurants start with a history, in the language of their first request. */
  function of(asker: Asker): Conversation[] {
    const { org, member, language, now } = asker;
    const samples = org.id === 'mindal' && hasRole(member, 'master_user') ? SAMPLES : [];
    // Samples are built on the first call and stored below, so later calls return the same array
    // and keep what was pushed to it. An `hoursAgo` of 22 moves the asker's time back by
    // 79,200,000 ms.
    const all =
      byMember.get(member) ??
      samples.map(({ topics, hoursAgo }) =>
        pastConversation(
          topics.map((topic) => say(QUESTIONS[topic], language)),
          { ...asker, now: now - hoursAgo * 3_600_000 },
        ),
      );
    byMember.set(member, all);
    return all;
  }

  return {
    askerOf,
    of,

    find(call: Call, id: string): Conversation {
      // Only the caller's own conversations are searched, so another member's id is simply not
      // found.
      const found = of(askerOf(call)).find((conversation) => conversation.id === id);
      if (!found) throw notFound('CHAT_CONVERSATION_NOT_FOUND');
      return found;
    },

    /** For tests: gives a member a conversation with these questions answered. */
    seed(orgId: string, personId: string, questions: string[]): Conversation {
      const org = world.organisations.find(({ id }) => id === orgId);
      const member = org?.members.find((one) => one.personId === personId);
      if (!org || !member) throw notFound('ORG_NOT_FOUND');
      const asker = { org, member, language: 'en', now: clock.ms() } as const;
      const conversation = pastConversation(questions, asker);
      // Calling `of` first also creates the samples, so for a member who has them this fixes their
      // language to English.
      of(asker).push(conversation);
      return conversation;
    },
  };
}

/** A question that was stopped or failed without an answer leaves the conversation. */
export function keptMessages({ messages }: Conversation): Message[] {
  // The next message decides whether a stopped question stays. If its job was cancelled while the
  // file was being prepared, the answer already follows it and both remain; if another question
  // follows, it goes.
  return messages.filter(
    ({ role, job }, index) =>
      role === 'assistant' ||
      !(job?.status === 'failed' || job?.status === 'cancelled') ||
      messages[index + 1]?.role === 'assistant',
  );
}

/**
 * Taking `job` and `csv` out keeps them from being sent to the client.
 */
export function toRecord({ job, csv, ...message }: Message): ChatMessageRecord {
  if (csv === undefined) return message;
  // A cancelled job counts as failed here, since its file will not be finished.
  if (job?.status !== 'succeeded') {
    return { ...message, files_status: job?.status === 'running' ? 'preparing' : 'failed' };
  }
  // The file shares the message's id, by which the download route finds it. The size is counted in
  // bytes, which exceeds the number of characters once the text is not plain ASCII.
  const file = {
    id: message.id,
    filename: 'pelmora.csv',
    size_bytes: Buffer.byteLength(csv),
    mime: 'text/csv',
  };
  return { ...message, files_status: 'ready', files: [file] };
}
