import { useState } from 'react';
import type { AgentDeck } from '@/api/agent/deck';
import { t } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { newProgressId } from '@/lib/progressId';
import { sessionGuard } from '@/lib/state/sessionReset';
import { orgGuard } from '@/session/orgGuard';
import { notifyFailed, notifySaved } from '@/ui/feedback/saveFeedback';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { agentErrorMessage } from '../../dialog/engine/agentErrors';

export type DeckAskHandlers = {
  /** `slide` is a position in the deck, from 0. */
  send(reviewId: string, itemId: string, text: string, slide: number | null): Promise<unknown>;
  openReview(reviewId: string): void;
};

export type DeckAsking = ReturnType<typeof useDeckAsk>;

export function reviewSendError(error: unknown): string {
  switch (errorCodeOf(error)) {
    case 'NETWORK':
    case 'TIMEOUT':
      return t('agent.reviewNoNetwork');
    case 'AGENT_DECK_NOT_FOUND':
    case 'AGENT_REVIEW_CONFLICT':
      return t('agent.reviewDeckGone');
    case 'AGENT_REVIEW_FULL':
      return t('agent.reviewFull');
    default:
      return agentErrorMessage(error);
  }
}

/** The questions of one opening of a deck, which make up one review. */
export function useDeckAsk(deck: AgentDeck, ask: DeckAskHandlers) {
  const [reviewId] = useState(newProgressId);
  // A failed attempt may have arrived all the same; under the same id it isn't added twice.
  const [itemId, setItemId] = useState(newProgressId);
  const [sent, setSent] = useState(0);
  // A path alone is unique only within its answer.
  const deckId = deck.file_id ?? deck.slides[0]?.file_id ?? deck.path;
  // Held here because the story unmounts its ask bar at the end and while it reloads.
  const [text, setText, settle] = useKeptInput(`slideQuestion/${deckId}`, '');

  return {
    sent,
    text,
    setText,
    openReview: () => ask.openReview(reviewId),
    async send(slide: number | null): Promise<boolean> {
      const isSameSession = sessionGuard();
      const isSameOrg = orgGuard();
      try {
        await ask.send(reviewId, itemId, text.trim(), slide);
      } catch (error) {
        if (isSameSession()) notifyFailed(reviewSendError(error), 'bar');
        settle(false);
        return false;
      }
      settle(true);
      setText('');
      setItemId(newProgressId());
      setSent((count) => count + 1);
      if (isSameOrg()) notifySaved(t('agent.reviewSent'), 'bar');
      return true;
    },
  };
}
