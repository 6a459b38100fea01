/*
 * Picks one view for an answer message by which parts its payload holds: an enabled notice, a deck
 * review, a changed assignment or the general answer. The general answer is given two local render
 * functions, which bind each file and deck to the dialog's file source and callbacks. What the
 * user does in the row goes out through actions, and the row keeps no state of its own.
 */
import type { AnswerFile } from '@/api/agent/answer';
import type { AgentMessage } from '@/api/agent/message';
import { useT } from '@/i18n/translate';
import { AgentAnswer, type DeckRelease } from '../../answer/AgentAnswer';
import { AgentFileCard } from '../../answer/AgentFileCard';
import type { DeckEntry } from '../../answer/text/answerParts';
import { AssignmentCard } from '../../assignment/cards/AssignmentCard';
import { AssignmentEnabled } from '../../assignment/cards/AssignmentEnabled';
import { AssignmentChanged } from '../../assignment/change/AssignmentChanged';
import { AnswerDeck } from '../../decks/AnswerDeck';
import { DeckReview } from '../../decks/review/DeckReview';
import type { RowActions } from './useRowActions';

type Props = {
  message: AgentMessage;
  followups: boolean;
  busy: boolean;
  lessOften: boolean;
  actions: RowActions;
};

/** An answer, with its files, decks and cards bound to the open dialog. */
export function AnswerRow({ message, followups, busy, lessOften, actions }: Props) {
  const t = useT();
  const { orgId, dialogId, files, onAsk, onShowChange, onOpenThread } = actions;
  // A message may have no answer at all; assignments then falls back to an empty list, so the map
  // at the end still works.
  const { review, release, enabled, change, assignments = [] } = message.answer ?? {};

  function renderFile({ id, name, size, mime }: AnswerFile) {
    // fileUrl gives null while the dialog has no id, but the remote source here is built with a
    // string.
    const remote = { key: files.fileKey(id), url: files.fileUrl(id) ?? '' };
    return <AgentFileCard key={id} name={name} size={size} mime={mime} source={{ remote }} />;
  }

  function renderDeck({ deck, file, index }: DeckEntry, asRelease?: DeckRelease) {
    return (
      <AnswerDeck
        key={index}
        deck={deck}
        file={file}
        source={files}
        release={asRelease}
        onRate={actions.onRate}
        onRateReply={actions.onRateReply}
        onViewerOpen={actions.onViewerOpen}
        ask={{
          openReview: actions.showMessage,
          // The slide goes out one higher than it came in: 0 is sent as 1, and 3 as 4. The test is
          // against null and not for truthiness, or slide 0 would be lost. The deck index is sent
          // unshifted.
          send: (reviewId, itemId, text, slide) =>
            actions.onAskAboutDeck(reviewId, {
              item_id: itemId,
              text,
              deck_message_id: message.id,
              deck_index: index,
              slide: slide === null ? null : slide + 1,
            }),
        }}
      />
    );
  }

  // The order decides when several parts are set: enabled wins over review, and review over
  // change. Assignment cards and followups appear just in the general answer below.
  if (enabled) {
    return (
      <AssignmentEnabled
        notice={enabled}
        orgId={orgId}
        dialogId={dialogId}
        onOpenThread={onOpenThread}
      />
    );
  }
  if (review) {
    return (
      <DeckReview
        review={review}
        orgId={orgId}
        dialogId={dialogId}
        source={files}
        onAsk={onAsk}
        onShowChange={onShowChange}
      />
    );
  }
  if (change) return <AssignmentChanged change={change} at={message.created_at} />;
  return (
    <AgentAnswer
      message={message}
      disabled={busy}
      followups={followups}
      extraFollowups={lessOften && release ? [t('agent.lessOften')] : undefined}
      onAsk={onAsk}
      onQuote={actions.onQuote}
      renderFile={renderFile}
      renderDeck={renderDeck}
      assignments={assignments.map(({ id, change_id }) => (
        <AssignmentCard
          key={`${id}:${change_id}`}
          orgId={orgId}
          assignmentId={id}
          changeId={change_id ?? null}
          currentDialogId={dialogId}
          onOpenThread={onOpenThread}
          onShowChange={onShowChange}
          onEdit={actions.onEdit}
          onActivated={actions.onActivated}
        />
      ))}
    />
  );
}
