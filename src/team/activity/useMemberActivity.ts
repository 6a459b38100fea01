import { activity } from '@/api/organisation/activity';
import { useLoad } from '@/lib/async/useLoad';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { apiEnabled } from '@/platform/network/service';
import { groupSessions } from './sessions';

const ACTIVITY_PAGE_SIZE = 100;

/** A member's sessions, from the newest page of events and the older ones loaded on demand. */
export function useMemberActivity(orgId: string, userId: string) {
  const loadPage = async (before?: string) => ({
    ...(await activity.ofMember(orgId, userId, { before, limit: ACTIVITY_PAGE_SIZE })),
    loadedAt: serviceDate(),
  });
  const { status, data, retry, setData } = useLoad(
    apiEnabled ? `${orgId}:${userId}` : null,
    loadPage,
  );
  const [loadingMore, runOnce] = useSingleFlight();

  async function loadMore() {
    if (!data?.next_before) return;
    // On a failure the button simply comes back.
    const older = await loadPage(data.next_before).catch(() => null);
    if (!older) return;
    setData(({ items }) => {
      const known = new Set(items.map(({ id }) => id));
      return { ...older, items: [...items, ...older.items.filter(({ id }) => !known.has(id))] };
    });
  }

  return {
    status,
    sessions: data ? groupSessions(data.items, data.loadedAt) : [],
    /** The moment that "live", "Today" and "this week" refer to. */
    loadedAt: data?.loadedAt,
    hasMore: Boolean(data?.next_before),
    loadingMore,
    loadMore: () => void runOnce(loadMore),
    reload: retry,
  };
}
