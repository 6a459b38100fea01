import { activity, type ActivityPage } from '@/api/organisation/activity';
import { useLoad } from '@/lib/async/useLoad';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { apiEnabled } from '@/platform/network/service';
import { useForegroundReload } from '@/ui/timing/appActive';
import { useMinute } from '@/ui/timing/useMinute';
import { groupSessions } from './sessions';

const ACTIVITY_PAGE_SIZE = 100;

/** A member's sessions, from the newest page of events and the older ones loaded on demand. */
export function useMemberActivity(orgId: string, userId: string) {
  const loadPage = (before?: string) =>
    activity.ofMember(orgId, userId, { before, limit: ACTIVITY_PAGE_SIZE });
  const { status, data, retry, setData } = useLoad(
    apiEnabled ? `${orgId}:${userId}` : null,
    loadPage,
  );
  const now = useMinute();
  const [loadingMore, runOnce] = useSingleFlight();

  async function loadMore() {
    if (!data?.next_before) return;
    // On a failure the button simply comes back.
    const older = await loadPage(data.next_before).catch(() => null);
    if (older) setData((loaded) => joined(loaded, older));
  }

  useForegroundReload(async () => {
    if (status !== 'ready') return;
    const newest = await loadPage();
    setData((loaded) => (isGapless(newest, loaded) ? joined(newest, loaded) : newest));
  });

  return {
    status,
    sessions: data ? groupSessions(data.items, now) : [],
    /** The moment that "live", "Today" and the last seven days refer to. */
    now,
    hasMore: Boolean(data?.next_before),
    loadingMore,
    loadMore: () => void runOnce(loadMore),
    reload: retry,
  };
}

function joined(newer: ActivityPage, older: ActivityPage): ActivityPage {
  const known = new Set(newer.items.map(({ id }) => id));
  return { ...older, items: [...newer.items, ...older.items.filter(({ id }) => !known.has(id))] };
}

/** Whether no event lies between the two, which nothing would load any more. */
function isGapless(newer: ActivityPage, older: ActivityPage): boolean {
  return newer.items.some(({ id }) => id === older.items[0]?.id);
}
