import type { TextKey } from '@/i18n/dictionary';
import { canManageOperationalData } from '@/lib/roles';
import { getCurrentOrgObject } from '@/session/currentOrg';
import { getFeed, refreshFeed } from '@/session/feed';
import type { FeedItem } from '@/session/feedItem';
import { openLatestScheduleIssue } from './reportSchedules';

/** The named notification; without one, the newest that carries a presentation of the schedule. */
export function findScheduleReport(
  items: readonly FeedItem[],
  scheduleId: string,
  notificationId?: string | null,
): FeedItem | null {
  if (notificationId) return items.find(({ id }) => id === notificationId) ?? null;
  return items
    .filter(({ attachments }) =>
      attachments.some(
        (file) => file.kind === 'presentation_pdf' && file.schedule_id === scheduleId,
      ),
    )
    .reduce<FeedItem | null>(
      (newest, item) => (newest && newest.createdAt >= item.createdAt ? newest : item),
      null,
    );
}

export async function loadScheduleReport(
  scheduleId: string,
  notificationId?: string | null,
): Promise<{ item: FeedItem | null; missingKey: TextKey }> {
  // A manager may not be among the recipients; asking for the latest issue puts it into their feed.
  const asksLatest = !notificationId && canManageOperationalData(getCurrentOrgObject()?.role);
  const latest = asksLatest ? await openLatestScheduleIssue(scheduleId) : null;
  if (!latest) await refreshFeed();
  return {
    item: findScheduleReport(getFeed() ?? [], scheduleId, notificationId ?? latest),
    missingKey: asksLatest && !latest ? 'pulse.scheduleNoIssueYet' : 'notif.presentationFileError',
  };
}
