/*
 * Gathers the callbacks and file source that the dialog's rows share, bound to one organisation,
 * dialog and engine. Some go straight to the engine, some to the screen's callbacks, and the rest
 * choose between this dialog and another thread.
 */
import { agent } from '@/api/agent/agent';
import type { Assignment } from '@/api/agent/assignment';
import type { AuthorizedImageSource } from '@/composer/images/useAuthorizedImage';
import { t } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import type { ChatTenant } from '@/session/chatTenant';
import type { DeckFileSource } from '../../decks/deckFiles';
import { carriesChange } from '../../labels/changeOutcome';
import { openAgentThread } from '../../openAgentThread';
import type { DialogEngine } from '../engine/dialogEngine';

type Options = {
  tenant: ChatTenant;
  dialogId: string | null;
  engine: DialogEngine;
  showMessage: (id: string) => void;
  showEnd: () => void;
  compose: (text: string) => void;
  giveBack: (text: string) => void;
  onQuote: (fragment: string) => void;
  onOpenImage: (source: AuthorizedImageSource) => void;
  onViewerOpen: (open: boolean) => void;
};

export type RowActions = ReturnType<typeof useRowActions>;

/** Everything that rows can do. It keeps its identity while the dialog does, so that memoised rows stay put. */
export function useRowActions(options: Options) {
  // These two functions are handed on unwrapped, unlike the callbacks below, so the caller must
  // keep their identity stable itself.
  const { dialogId, engine, showMessage, showEnd } = options;
  const { orgId, userId } = options.tenant;
  // The wrappers keep one identity while the screen passes new functions, so memoised rows needn't
  // render again.
  const compose = useStableCallback(options.compose);
  const giveBack = useStableCallback(options.giveBack);
  const onQuote = useStableCallback(options.onQuote);
  const onOpenImage = useStableCallback(options.onOpenImage);
  const onViewerOpen = useStableCallback(options.onViewerOpen);

  const files: DeckFileSource = {
    fileUrl: (fileId) => (dialogId ? agent.fileUrl(orgId, dialogId, fileId) : null),
    // The key names user, organisation and dialog besides the file, so the same file id in two
    // dialogs gives two keys.
    fileKey: (fileId) => [userId, orgId, dialogId ?? '', fileId],
  };

  /** While another question is being answered, the text waits in the composer. */
  function onAsk(text: string) {
    if (!engine.ask(text)) giveBack(text);
  }

  return {
    orgId,
    dialogId,
    files,
    showMessage,
    onQuote,
    onOpenImage,
    onViewerOpen,
    onAsk,
    onRetry: engine.retry,
    onAskAboutDeck: engine.askAboutDeck,
    onRate: engine.saveStars,

    // The reply is stored with the stars and also asked as a question. Asking doesn't wait for the
    // save, and a refused question goes back to the composer.
    onRateReply(messageId: string, stars: number, text: string) {
      void engine.saveStars(messageId, stars, text);
      onAsk(text);
    },

    // Without a thread id the dialogId property is left out altogether, and the assignment id
    // alone says what to open.
    onOpenThread(threadId: string | null, assignmentId: string) {
      openAgentThread({ orgId, assignmentId, ...(threadId ? { dialogId: threadId } : null) });
    },

    // A change from another dialog opens that dialog. Otherwise the first loaded answer carrying
    // the change is shown, or the end of the feed if none is loaded.
    onShowChange(changeId: string, changeDialogId: string) {
      if (changeDialogId !== dialogId) return openAgentThread({ orgId, dialogId: changeDialogId });
      const row = engine.store
        .get()
        .items.find((item) => item.kind === 'answer' && carriesChange(item.message, changeId));
      if (row) showMessage(row.key);
      else showEnd();
    },

    onEdit: ({ title }: Assignment) => compose(t('agent.asgEditDraftPrefill', { title })),

    // Nothing is needed when the assignment belongs to the open dialog. Otherwise showEnd waits
    // for the reload, so that it works on the new items.
    onActivated(assignment: Assignment) {
      if (assignment.dialog_id !== dialogId) void engine.reload().then(showEnd);
    },
  };
}
