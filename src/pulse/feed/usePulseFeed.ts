import { useEffect, useEffectEvent, useState } from 'react';
import { track } from '../../analytics/analytics';
import { useT } from '../../i18n/translate';
import { useLocalized } from '../../i18n/useLocalized';
import { openRoute } from '../../lib/navigation';
import { apiEnabled } from '../../platform/network/service';
import { deckAttachment } from '../../reports/deck';
import { getAgentAccess } from '../../session/agentAccess';
import { requestAgentThread } from '../../session/intents/agentIntents';
import { useCurrentOrgId } from '../../session/currentOrg';
import { markFeedRead, useFeed } from '../../session/feed';
import {
  clearPendingPulseNotification,
  usePendingPulseNotification,
} from '../../session/intents/notificationIntents';
import { demoEntries } from '../demo/feedItems';
import { feedEntries, zoomSourceOf, type PulseFeedEntry } from './feedEntry';

/** The feed's entries, and opening one: by a press, or because a push or a link asked for it. */
export function usePulseFeed(onRequested: () => void) {
  const t = useT();
  const orgId = useCurrentOrgId();
  const feed = useFeed();
  const entriesOf = useLocalized(feedEntries);
  const [demoReadIds, setDemoReadIds] = useState<readonly string[]>([]);
  const [opened, setOpened] = useState<{ orgId: string | null; entry: PulseFeedEntry } | null>(
    null,
  );
  if (opened && opened.orgId !== orgId) setOpened(null);
  const entries = apiEnabled ? entriesOf(feed) : demoEntries(t, demoReadIds);

  function open(entry: PulseFeedEntry) {
    const { id, notification: item } = entry;
    if (apiEnabled) void markFeedRead(id);
    else setDemoReadIds((ids) => [...ids, id]);
    track('report_opened', { kind: item ? 'notification' : 'item', item_id: id });

    if (item?.agentThread && getAgentAccess().sceneAllowed && requestAgentThread(item.agentThread))
      return;
    if (item && deckAttachment(item))
      openRoute('report-presentation', { item, sourceIdentifier: zoomSourceOf(entry) });
    else setOpened({ orgId, entry });
  }

  // The request stays pending until its organisation is current and the feed holds the entry.
  const request = usePendingPulseNotification();
  const requested =
    request && (request.orgId ?? orgId) === orgId
      ? entries.find(({ id }) => id === request.notificationId)
      : undefined;
  const openRequested = useEffectEvent((entry: PulseFeedEntry) => {
    onRequested();
    // Its sheet would cover a report's screen.
    setOpened(null);
    open(entry);
  });
  useEffect(() => {
    if (!requested) return;
    clearPendingPulseNotification();
    queueMicrotask(() => openRequested(requested));
  }, [requested]);

  return { entries, open, opened: opened?.entry ?? null, close: () => setOpened(null) };
}
