import { useEffect, useEffectEvent, useState } from 'react';
import { track } from '@/analytics/analytics';
import { openRoute } from '@/lib/navigation';
import { deckAttachment } from '@/reports/deck';
import { getAgentSection } from '@/session/agentSection';
import { useCurrentOrgId } from '@/session/currentOrg';
import { markFeedRead, useFeed } from '@/session/feed';
import type { FeedItem } from '@/session/feedItem';
import { requestAgentThread } from '@/session/intents/agentIntents';
import {
  clearPendingPulseNotification,
  usePendingPulseNotification,
} from '@/session/intents/notificationIntents';
import { zoomSourceOf } from './feedEntry';

/**
 * The notification whose sheet is open, and opening one: by a press, or because a push or a link asked for it.
 * `onRequested` is called in the latter case.
 */
export function useOpenNotification(onRequested?: () => void) {
  const orgId = useCurrentOrgId();
  const feed = useFeed();
  const [opened, setOpened] = useState<{ orgId: string | null; item: FeedItem } | null>(null);
  if (opened && opened.orgId !== orgId) setOpened(null);

  function open(item: FeedItem) {
    void markFeedRead(item.id);
    track('report_opened', { kind: 'notification', item_id: item.id });
    if (item.agentThread && getAgentSection().sceneAllowed && requestAgentThread(item.agentThread))
      return;
    if (deckAttachment(item))
      openRoute('report-presentation', { item, sourceIdentifier: zoomSourceOf(item) });
    else setOpened({ orgId, item });
  }

  // The request stays pending until its organisation is current and the feed holds the notification.
  const request = usePendingPulseNotification();
  const requested =
    request && (request.orgId ?? orgId) === orgId
      ? feed?.find(({ id }) => id === request.notificationId)
      : undefined;
  const openRequested = useEffectEvent((item: FeedItem) => {
    onRequested?.();
    // Its sheet would cover a report's screen.
    setOpened(null);
    open(item);
  });
  useEffect(() => {
    if (!requested) return;
    clearPendingPulseNotification();
    queueMicrotask(() => openRequested(requested));
  }, [requested]);

  return { item: opened?.item ?? null, open, close: () => setOpened(null) };
}
