/*
 * Lists and searches a member's dialogs and creates, renames, pins, deletes and marks them as
 * read. The list leaves out other people's dialogs, the threads of assignments and dialogs without
 * messages, so a new dialog appears there once something is written in it. With a search text,
 * searchHit replaces a dialog by its hit or drops it. Changes go straight to the organisation's
 * stored dialogs.
 */
import type { AgentDialog, DialogFile } from '../../../src/api/agent/dialog.ts';
import { route } from '../../http/routes.ts';
import type { Language } from '../../language.ts';
import type { Group } from '../../service.ts';
import { inLanguage } from '../../world/names.ts';
import { agentState } from './agentState.ts';
import { createDialog, dialogReply } from './dialog.ts';
import type { StoredDialog } from './records.ts';

/** The list of a member's dialogs with the agent, and what can be done to one from there. */
export const agentDialogs: Group = ({ clock, stateOf }) => {
  const { open, dialogOf } = stateOf(agentState);

  return [
    route('GET /orgs/:org/agent/dialogs', (call) => {
      // A missing or blank search text is falsy and gives the plain list.
      const needle = call.query.get('q')?.trim().toLowerCase();
      const at = (dialog: AgentDialog) => dialog.last_message_at ?? dialog.created_at;
      return open(call)
        .data.dialogs.filter(({ personId }) => personId === call.personId)
        .filter(({ assignment_id, messages }) => !assignment_id && messages.length > 0)
        .flatMap((dialog) =>
          needle ? searchHit(dialog, needle, call.language) : dialogReply(dialog, call.language),
        )
        .sort((a, b) => Number(b.pinned) - Number(a.pinned) || at(b).localeCompare(at(a)));
    }),

    route('POST /orgs/:org/agent/dialogs', (call) => {
      const dialog = createDialog({ personId: call.personId, created_at: clock.iso() });
      open(call).data.dialogs.push(dialog);
      return dialogReply(dialog, call.language);
    }),

    route('PATCH /orgs/:org/agent/dialogs/:dialog', (call) => {
      const dialog = dialogOf(call);
      // A field that was not sent keeps its value.
      if (call.body.has('title')) dialog.title = call.body.filled('title');
      if (call.body.has('pinned')) dialog.pinned = call.body.flag('pinned');
      return dialogReply(dialog, call.language);
    }),

    route('DELETE /orgs/:org/agent/dialogs/:dialog', (call) => {
      const { dialogs } = open(call).data;
      // indexOf compares by identity, so dialogOf has to return the very object held in this
      // array.
      dialogs.splice(dialogs.indexOf(dialogOf(call)), 1);
    }),

    route('POST /orgs/:org/agent/dialogs/:dialog/read', (call) => {
      const dialog = dialogOf(call);
      // Marks up to the newest message rather than the present moment, which is enough for
      // unreadCount to give 0.
      dialog.last_read_at = dialog.messages.at(-1)?.created_at ?? null;
    }),

    route('GET /orgs/:org/agent/dialogs/:dialog/files', (call) =>
      dialogOf(call).files.map(
        ({ id, path, mime, bytes }) =>
          ({ id, path, mime, size_bytes: bytes.length }) satisfies DialogFile,
      ),
    ),
  ];
};

/**
 * Returns one hit or none, for flatMap to unfold. Messages are tried from the newest back, and the
 * title counts only when none of them matches. The needle must already be in lower case.
 */
function searchHit(dialog: StoredDialog, needle: string, language: Language): AgentDialog[] {
  const reply = dialogReply(dialog, language);
  for (const { id, text } of dialog.messages.toReversed()) {
    const said = inLanguage(text, language);
    const place = said.toLowerCase().indexOf(needle);
    if (place < 0) continue;
    // From the start of a word shortly before the match, so that the match fits on the row's one line.
    const start = place < 16 ? 0 : said.lastIndexOf(' ', place - 8) + 1;
    // With a match at 40 and the nearest space at or before 32 standing at 29, the text starts at
    // 30 behind an ellipsis.
    return [{ ...reply, match_text: (start ? '…' : '') + said.slice(start), match_message_id: id }];
  }
  return reply.title?.toLowerCase().includes(needle) ? [reply] : [];
}
