import { widgetJobs } from '@/api/dashboards/widgetJobs';
import { pollUntilDone } from '@/api/jobs/pollUntilDone';
import { refreshDashboards } from '@/dashboards/dashboards';
import { getCurrentOrgId } from '@/session/currentOrg';
import { orgGuard } from '@/session/orgGuard';

const POLL_MS = 5000;
/** A build may end in a way that this version of the app doesn't know, and nobody is there to stop the poll. */
const LONGEST_BUILD_MS = 60 * 60_000;

/** For whoever doesn't wait for the build: its dashboard then appears in the list by itself. */
export async function refreshWhenBuilt(orgId: string, jobId: string): Promise<void> {
  // After a switch or a sign-out there is no list to refresh.
  if (getCurrentOrgId() !== orgId) return;
  const isSameOrg = orgGuard();
  try {
    await pollUntilDone(() => widgetJobs.bulkJob(orgId, jobId), {
      isDone: ({ status }) => status === 'done' || status === 'failed' || !isSameOrg(),
      intervalMs: POLL_MS,
      expiry: { maxAgeMs: LONGEST_BUILD_MS, expire: (job) => job },
    });
    if (isSameOrg()) await refreshDashboards();
  } catch {
    // The next load of the list has it.
  }
}
