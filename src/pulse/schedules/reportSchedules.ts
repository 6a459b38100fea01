/*
 * Keeps the current organisation's report schedules in one store and sends changes to the service.
 * Creating and updating put the schedule that the service returns into the list, while removal
 * takes the store's optimistic path. Requests get their organisation from `serviceOrgId`, which
 * throws where there is none; `openLatestScheduleIssue` answers null instead.
 */
import { track } from '@/analytics/analytics';
import {
  reportSchedules as service,
  type ReportPreviewStart,
  type ReportSchedule,
  type ReportScheduleChange,
  type ReportScheduleWrite,
} from '@/api/assistant/reportSchedules';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrgId } from '@/session/currentOrg';
import { refreshFeed } from '@/session/feed';
import { createOrgScopedStore } from '@/session/orgs/orgScopedStore';

const schedules = createOrgScopedStore<ReportSchedule[]>({
  load: service.list,
  empty: [],
  // "No schedules yet" is an answer too: a failed refresh leaves it on screen.
  isEmpty: () => false,
});

export const useReportSchedules = schedules.useValue;
export const getReportSchedules = schedules.get;
export const useReportScheduleLoadState = schedules.useLoadState;
/** @public The screens subscribe instead. */
export const getReportScheduleLoadState = schedules.getLoadState;
export const refreshReportSchedules = () => schedules.refresh();

/** The organisation of a request; throws in the offline demo and without one. */
export function serviceOrgId(): string {
  const orgId = getCurrentOrgId();
  if (!apiEnabled || !orgId) throw new Error('no current org');
  return orgId;
}

export async function createReportSchedule(body: ReportScheduleWrite) {
  // Read once, before the request, so that the call keeps this organisation even if the user
  // switches to another meanwhile.
  const orgId = serviceOrgId();
  return schedules.mutate(
    async () => tracked(await service.create(orgId, body), true),
    // A refresh may have brought it already.
    (list, created) => [created, ...without(list, created.id)],
  );
}

export async function updateReportSchedule(id: string, change: ReportScheduleChange) {
  const orgId = serviceOrgId();
  // The saved schedule takes the old one's place, so the list keeps its order; if the id is no
  // longer listed, nothing is added.
  return schedules.mutate(
    async () => tracked(await service.update(orgId, id, change), false),
    (list, saved) => list.map((schedule) => (schedule.id === id ? saved : schedule)),
  );
}

export async function removeReportSchedule(id: string): Promise<void> {
  const orgId = serviceOrgId();
  await schedules.mutateOptimistically(
    () => service.remove(orgId, id),
    (list) => without(list, id),
  );
  // Comes after the awaited removal, so a rejection there skips the event.
  track('report_schedule_deleted');
}

/** The notification of the schedule's latest report, once the feed holds it. */
export async function openLatestScheduleIssue(scheduleId: string): Promise<string | null> {
  const orgId = getCurrentOrgId();
  if (!apiEnabled || !orgId || !scheduleId) return null;
  const { notification_id } = await service.latestIssue(orgId, scheduleId);
  // The feed is refreshed before the id is returned, so that the caller can look the notification
  // up in it. Without an id there is nothing to fetch.
  if (notification_id) await refreshFeed();
  return notification_id || null;
}

/**
 * Being `async` turns a throw from `serviceOrgId` into a rejected promise, so callers have one
 * kind of failure to handle.
 */
export const previewReportSchedule = async (body: ReportPreviewStart) =>
  service.startPreview(serviceOrgId(), body);

export const getReportPreview = async (previewId: string) =>
  service.getPreview(serviceOrgId(), previewId);

export const eligibleReportRecipients = async (pointIds: string[]) =>
  service.eligibleRecipients(serviceOrgId(), pointIds);

const without = (list: ReportSchedule[], id: string) =>
  list.filter((schedule) => schedule.id !== id);

/**
 * Hands its schedule back, so that it can wrap the service's answer; a failed request throws first
 * and records nothing. The event's `kind` is the cadence, and points and recipients go in as
 * counts, not ids.
 */
function tracked(schedule: ReportSchedule, created: boolean): ReportSchedule {
  track('report_schedule_saved', {
    created,
    kind: schedule.cadence,
    active: schedule.active,
    recipients_count: schedule.recipient_ids.length,
    points_count: schedule.point_ids.length,
  });
  return schedule;
}
