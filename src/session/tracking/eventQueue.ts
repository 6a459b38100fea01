/*
 * Collects activity events and reports them in batches, grouped by organisation. The first queued
 * event starts a timer, and `uploadEvents` empties the queue before it sends, so later events
 * start a new round.
 */
import { activity, type ActivityEvent } from '@/api/organisation/activity';
import { serviceDate } from '@/lib/calendar/serviceClock';

const ACTIVITY_FLUSH_DELAY_MS = 1_500;
const ACTIVITY_BATCH_SIZE = 20;

// Survives logout: `startActivityTracking` drops the events when it stops.
let queue: { orgId: string; event: ActivityEvent }[] = [];
let uploadTimer: ReturnType<typeof setTimeout> | null = null;

/** Queues an event for the next batch. */
export function queueEvent(orgId: string, event: Omit<ActivityEvent, 'occurred_at'>): void {
  queue.push({ orgId, event: { ...event, occurred_at: serviceDate().toISOString() } });
  // A running timer is not restarted: events queued at 0 and 1,000 ms both leave at 1,500 ms.
  uploadTimer ??= setTimeout(uploadEvents, ACTIVITY_FLUSH_DELAY_MS);
}

/** Flushes the queue. Failed events are dropped. */
export function uploadEvents(): void {
  const taken = queue;
  // This assigns a new array, so `taken` keeps its events.
  dropEvents();
  for (const orgId of new Set(taken.map((queued) => queued.orgId))) {
    const events = taken.filter((queued) => queued.orgId === orgId).map(({ event }) => event);
    // 45 events go out as 20, 20 and 5.
    for (let sent = 0; sent < events.length; sent += ACTIVITY_BATCH_SIZE) {
      activity.report(orgId, events.slice(sent, sent + ACTIVITY_BATCH_SIZE)).catch(() => {});
    }
  }
}

export function dropEvents(): void {
  if (uploadTimer) clearTimeout(uploadTimer);
  uploadTimer = null;
  queue = [];
}
