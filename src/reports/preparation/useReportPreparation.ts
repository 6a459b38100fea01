/*
 * Polls the feed in the foreground while the opened notification's report is being prepared, and
 * returns the item with a flag for a lost connection. Failed refreshes in a row stretch the wait
 * before the next one and raise the flag; one success resets both.
 */
import { useRef, useState } from 'react';
import { apiEnabled } from '@/platform/network/service';
import { refreshFeed, useFeed } from '@/session/feed';
import type { FeedItem } from '@/session/feedItem';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';

/**
 * With no failure the wait is 5 s, after one 10 s, after two 20 s; three would give 40 s and are
 * held to 30 s.
 */
const pollDelay = (failures: number) => Math.min(30_000, 5000 * 2 ** failures);

/** The feed's current copy of a notification. While its report is being prepared, keeps the feed fresh. */
export function useReportPreparation(opened: FeedItem | null, orgId: string | null | undefined) {
  const item = useFeed()?.find(({ id }) => id === opened?.id) ?? opened;
  const isUnderWay = !!item?.preparation && item.preparation.status !== 'unavailable';
  const watch = apiEnabled && orgId && isUnderWay ? `${orgId}/${item.id}` : null;

  const failures = useRef({ watch, count: 0 });
  const [lostIn, setLostIn] = useState<string | null>(null);
  // A loss noted under another watch must not show for the current one.
  if (lostIn !== null && lostIn !== watch) setLostIn(null);

  useForegroundPoll(
    async (isAlive) => {
      const failed = await refreshFeed().then(
        () => false,
        () => true,
      );
      if (!isAlive()) return;
      // Failures counted under another watch are not carried over.
      const before = failures.current.watch === watch ? failures.current.count : 0;
      failures.current = { watch, count: failed ? before + 1 : 0 };
      setLostIn(failed ? watch : null);
    },
    {
      enabled: watch !== null,
      restartKey: watch,
      intervalMs: () => pollDelay(failures.current.count),
    },
  );

  return { item, connectionLost: lostIn !== null };
}
