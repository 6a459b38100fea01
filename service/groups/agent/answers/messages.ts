/*
 * Serves a dialog in pages, stores ratings, and takes in and hands out files. Messages pass
 * through `messageReply` for the caller's language, while uploads are kept as bytes in the
 * dialog's own list. A download looks in that list first and then tries the id as a part of a
 * deck, so one route covers stored and drawn files.
 */
import { randomUUID } from 'node:crypto';
import type { DialogPage } from '../../../../src/api/agent/agent.ts';
import type { DialogFile } from '../../../../src/api/agent/dialog.ts';
import { badRequest, Failure, notFound } from '../../../http/failure.ts';
import { FileReply, route, type Call } from '../../../http/routes.ts';
import type { Group } from '../../../service.ts';
import { agentState } from '../agentState.ts';
import { dialogReply } from '../dialog.ts';
import { deckFile } from './messageDeck.ts';
import { messageReply } from './messageReply.ts';
import { PHRASES } from './phrases.ts';

const MAX_FILE_BYTES = 8 * 1024 * 1024;

/** What is inside a dialog: its messages, their ratings and its files. */
export const agentMessages: Group = ({ stateOf }) => {
  const { open, dialogOf } = stateOf(agentState);
  const scopeOf = (call: Call) => ({ ...open(call), dialog: dialogOf(call) });

  return [
    route('GET /orgs/:org/agent/dialogs/:dialog', (call) => {
      const scope = scopeOf(call);
      const { messages } = scope.dialog;
      const before = call.query.get('before');
      // `before` names the message just after the page, which is itself left out. Of ten messages,
      // with `before` at index 6 and a limit of 4, the page is indexes 2 to 5 and `has_more` is
      // true.
      const end = before ? messages.findIndex(({ id }) => id === before) : messages.length;
      if (end < 0) throw notFound('AGENT_MESSAGE_NOT_FOUND');
      // A missing, zero or non-numeric limit falls back to `end`, which makes the start 0 and
      // returns everything before it.
      const start = Math.max(0, end - (Number(call.query.get('limit')) || end));
      return {
        dialog: dialogReply(scope.dialog, call.language),
        messages: messages
          .slice(start, end)
          .map((message) => messageReply(scope, message, call.language)),
        has_more: start > 0,
      } satisfies DialogPage;
    }),

    route('PUT /orgs/:org/agent/dialogs/:dialog/messages/:message/feedback', (call) => {
      const { body } = call;
      const message = dialogOf(call).messages.find(({ id }) => id === call.param('message'));
      if (!message) throw notFound('AGENT_MESSAGE_NOT_FOUND');
      // The whole rating is replaced, so stars, a reason or a comment not sent again are dropped.
      // Anything other than 'up' counts as 'down'.
      message.feedback = {
        rating: body.text('rating') === 'up' ? 'up' : 'down',
        stars: body.has('stars') ? body.number('stars') : undefined,
        reason: body.optional('reason'),
        comment: body.optional('comment'),
      };
      return { feedback: message.feedback };
    }),

    route('POST /orgs/:org/agent/dialogs/:dialog/files', (call) => {
      const { files } = dialogOf(call);
      const sent = call.files.get('file');
      if (!sent) throw badRequest('file');
      if (sent.bytes.length > MAX_FILE_BYTES)
        throw new Failure('WORKSPACE_FILE_TOO_BIG', 413, PHRASES.refused);
      // The numbered folder keeps uploads of the same name apart: with two files in the dialog,
      // the next goes to `uploads/3/`. CSV results count too, as they share the list.
      const file = {
        id: randomUUID(),
        path: `uploads/${files.length + 1}/${sent.name}`,
        mime: sent.type,
      };
      // The bytes go into the stored entry alone; the reply carries their length instead.
      files.push({ ...file, bytes: sent.bytes });
      return { ...file, size_bytes: sent.bytes.length } satisfies DialogFile;
    }),

    route('GET /orgs/:org/agent/dialogs/:dialog/files/:file', async (call) => {
      const scope = scopeOf(call);
      const stored = scope.dialog.files.find(({ id }) => id === call.param('file'));
      const reply = stored
        ? new FileReply(stored.bytes, stored.mime)
        : await deckFile(scope, call.param('file'));
      if (!reply) throw notFound('AGENT_ATTACHMENT_NOT_FOUND');
      return reply;
    }),
  ];
};
