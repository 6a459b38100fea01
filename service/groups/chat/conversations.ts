/*
 * Serves the stored side of the chat: listing, opening, renaming, pinning, marking as read, rating
 * and downloading. Every route starts from the caller's own conversations, through `allOf` or
 * `named`, so no other member's can be reached. Changes are made on the live objects from
 * `chatRecords`. Replies pass through `keptMessages` and `toRecord`, so the list and an opened
 * conversation agree on which messages exist.
 */
import type {
  ChatConversation,
  ConversationSummary,
  AnswerFeedback,
} from '../../../src/api/assistant/chat.ts';
import { notFound } from '../../http/failure.ts';
import { FileReply, route, type Call } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { chatRecords, keptMessages, toRecord, type Conversation } from './chatRecords.ts';

/** The history of the AI chat: its conversations, their ratings and their files. */
export const chatConversations: Group = ({ stateOf }) => {
  const records = stateOf(chatRecords);
  const allOf = (call: Call) => records.of(records.askerOf(call));
  const named = (call: Call) => records.find(call, call.param('conversation'));

  return [
    route('GET /orgs/:org/chat/conversations', (call) => {
      // Without `q` the query is an empty string, which every text includes, so nothing is
      // filtered out by its words.
      const query = call.query.get('q')?.toLowerCase() ?? '';
      const matches = (text: string) => text.toLowerCase().includes(query);
      // `some` is false for an empty list, so a conversation whose only question was cancelled
      // disappears even when its title matches. In the sort, pinned ones come first, and the date
      // decides only between two that are equally pinned.
      return allOf(call)
        .filter((one) =>
          keptMessages(one).some(
            ({ role, text }) => matches(one.title) || (role === 'user' && matches(text)),
          ),
        )
        .map(summaryOf)
        .sort(
          (a, b) =>
            Number(b.pinned) - Number(a.pinned) ||
            b.last_message_at.localeCompare(a.last_message_at),
        );
    }),

    route('GET /orgs/:org/chat/conversations/:conversation', (call) => {
      const conversation = named(call);
      const { id, title } = conversation;
      return {
        id,
        title,
        messages: keptMessages(conversation).map(toRecord),
      } satisfies ChatConversation;
    }),

    route('PATCH /orgs/:org/chat/conversations/:conversation', (call) => {
      const conversation = named(call);
      // One request changes one thing: with a title present, `pinned` is ignored.
      if (call.body.has('title')) conversation.title = call.body.filled('title');
      else conversation.pinned = call.body.flag('pinned');
      return summaryOf(conversation);
    }),

    route('POST /orgs/:org/chat/conversations/:conversation/read', (call) => {
      named(call).readId = call.body.filled('message_id');
    }),

    route('PUT /orgs/:org/chat/conversations/:conversation/messages/:message/feedback', (call) => {
      // This searches the stored messages, not the kept ones.
      const message = named(call).messages.find(({ id }) => id === call.param('message'));
      if (!message) throw notFound('CHAT_MESSAGE_NOT_FOUND');
      // A new rating replaces the old one whole, so a reason or comment that is not sent again is
      // dropped.
      message.feedback = {
        rating: call.body.oneOf('rating', ['up', 'down']),
        reason: call.body.optional('reason'),
        comment: call.body.optional('comment'),
      } satisfies AnswerFeedback;
      return message.feedback;
    }),

    route('GET /orgs/:org/chat/files/:file', (call) => {
      // The file's id is the id of the answer it belongs to, and the route names no conversation,
      // so all of the caller's are searched.
      const csv = allOf(call)
        .flatMap(({ messages }) => messages)
        .find(({ id }) => id === call.param('file'))?.csv;
      if (!csv) throw notFound('CHAT_FILE_NOT_FOUND');
      return new FileReply(Buffer.from(csv), 'text/csv');
    }),
  ];
};

function summaryOf(conversation: Conversation): ConversationSummary {
  const { id, title, pinned, readId } = conversation;
  // Converting first matters for the count below: `toRecord` lists a file only when it is ready,
  // so one still being prepared is not counted.
  const messages = keptMessages(conversation).map(toRecord);
  // Looking for the last answer, not the last message, keeps a member's own new question from
  // making the conversation unread.
  const answer = messages.filter(({ role }) => role === 'assistant').at(-1);
  // With no messages left the date is an empty string, which sorts last. With no answer yet,
  // `unread` is false.
  return {
    id,
    title,
    pinned,
    last_message_at: messages.at(-1)?.created_at ?? '',
    unread: answer !== undefined && answer.id !== readId,
    file_count: messages.flatMap(({ files }) => files ?? []).length,
  };
}
