/*
 * Polls the change jobs of one organisation into a session store that components read through a
 * selector hook. Each refresh compares the reply with the stored jobs, stores it only if something
 * shown differs, and then works out from the old and new lists which dashboard names and live
 * widgets must be reloaded. The store remembers which organisation its jobs belong to, so a late
 * reply for another one can be dropped.
 */
import { useEffect } from 'react';
import type { ActiveChangeJob } from '@/api/dashboards/dashboardChanges';
import { widgets } from '@/api/dashboards/widgets';
import { getDashboards, refreshDashboards } from '@/dashboards/dashboards';
import { createSessionStore, sessionGuard } from '@/lib/state/sessionReset';
import { sameJson } from '@/lib/state/store';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { notifyLiveWidgetsChanged } from '@/widgets/live/changes';

const POLL_MS = 4000;

const active = createSessionStore<{ orgId: string | null; jobs: ActiveChangeJob[] }>({
  orgId: null,
  jobs: [],
});

/** Only what the screens show: a job's progress changes far more often. */
function jobSignature({
  id,
  dashboard_id,
  dashboard_name,
  status,
  items_ready,
  items_total,
  items,
}: ActiveChangeJob) {
  const shown = items.map((item) => [
    item.action,
    item.title,
    item.status,
    item.widget_id,
    item.period_type,
  ]);
  return JSON.stringify([
    id,
    dashboard_id,
    dashboard_name,
    status,
    items_ready,
    items_total,
    shown,
  ]);
}

/**
 * Counts published items only; an item that is merely ready does not reload the feed.
 */
const doneCount = ({ items }: ActiveChangeJob) =>
  items.filter(({ status }) => status === 'done').length;

function followOrg(orgId: string | null) {
  // Jobs of the former organisation are dropped at once, while a repeated call for the same one
  // keeps them.
  if (active.get().orgId !== orgId) active.set({ orgId, jobs: [] });
}

/** Also reloads what the jobs have changed since the last refresh: dashboard names and widgets. */
export async function refreshActiveChangeJobs(orgId: string) {
  followOrg(orgId);
  // Taken before the request, so that the check after it covers the whole wait.
  const isSameSession = sessionGuard();
  const reply = await widgets.dashboardChangeActiveJobs(orgId);
  const { orgId: followed, jobs: previous } = active.get();
  if (
    followed !== orgId ||
    !isSameSession() ||
    sameJson(reply.map(jobSignature), previous.map(jobSignature))
  )
    return;
  // Unchanged jobs keep their old object, so selectors return the same reference and only screens
  // of changed jobs see a new one.
  const jobs = reply.map(
    (job) => previous.find((old) => jobSignature(old) === jobSignature(job)) ?? job,
  );
  active.set({ orgId, jobs });

  const isRenamed = ({ id, dashboard_id, dashboard_name }: ActiveChangeJob) =>
    previous.some((old) => old.id === id && old.dashboard_name !== dashboard_name) ||
    getDashboards().some(
      (dashboard) => dashboard.id === dashboard_id && dashboard.name !== dashboard_name,
    );
  if (jobs.some(isRenamed)) refreshDashboards().catch(() => {});

  // Walks the old list, so a job seen for the first time causes no reload. Going from one done
  // item to two reloads once, and so does a job that left the reply.
  for (const old of previous) {
    const job = jobs.find(({ id }) => id === old.id);
    if (!job || doneCount(job) > doneCount(old)) notifyLiveWidgetsChanged(old.dashboard_id);
  }
}

/** Keeps the organisation's running change jobs up to date. */
export function useActiveChangeJobs(orgId: string | null, enabled: boolean) {
  useEffect(() => followOrg(orgId), [orgId]);
  useForegroundPoll(() => orgId && refreshActiveChangeJobs(orgId), {
    enabled: enabled && orgId !== null,
    intervalMs: POLL_MS,
    restartKey: orgId,
  });
}

export function useActiveChangeJob(dashboardId: string | undefined): ActiveChangeJob | null {
  return active.useSelector(
    ({ jobs }) => jobs.find((job) => job.dashboard_id === dashboardId) ?? null,
  );
}
