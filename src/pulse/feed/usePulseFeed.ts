/*
 * Feeds the screen from the session's feed, or from demo entries when the API is off. Opening
 * follows the entry's own data: one with a notification goes to `useOpenNotification`, any other
 * is held here as the open demo entry.
 */
import { useState } from 'react';
import { track } from '@/analytics/analytics';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { apiEnabled } from '@/platform/network/service';
import { useFeed } from '@/session/feed';
import { demoEntries } from '../demo/feedItems';
import { feedEntries, type PulseFeedEntry } from './feedEntry';
import { useOpenNotification } from './useOpenNotification';

/** The feed's entries, and what is open of them. */
export function usePulseFeed(onRequested: () => void) {
  const t = useT();
  const feed = useFeed();
  const entriesOf = useLocalized(feedEntries);
  const notification = useOpenNotification(onRequested);
  const [demoReadIds, setDemoReadIds] = useState<readonly string[]>([]);
  const [demoEntry, setDemoEntry] = useState<PulseFeedEntry | null>(null);

  function open(entry: PulseFeedEntry) {
    if (entry.notification) return notification.open(entry.notification);
    // Reopening adds the same id again, so this list may hold repeats. `demoEntries` gets it on
    // the next render.
    setDemoReadIds((ids) => [...ids, entry.id]);
    track('report_opened', { kind: 'item', item_id: entry.id });
    setDemoEntry(entry);
  }

  return {
    entries: apiEnabled ? entriesOf(feed) : demoEntries(t, demoReadIds),
    open,
    notification,
    demoEntry,
    closeDemoEntry: () => setDemoEntry(null),
  };
}
