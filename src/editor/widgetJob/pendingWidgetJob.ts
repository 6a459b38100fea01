/*
 * Remembers widget jobs in session storage so that a chat can find its job again after it was
 * closed. Saving puts a job at the end of one shared list, loading searches that list from the
 * end, and clearing removes a job by its id. Stored data is checked on the way in, because it may
 * have another shape than the current type.
 */
import type { WidgetSurface } from '@/api/dashboards/period';
import type { WidgetScope } from '@/api/dashboards/widgetJobs';
import { isRecord } from '@/lib/isRecord';
import { createPersisted } from '@/platform/storage/persisted';

/** A job that was started and not yet seen to end. */
export type PendingWidgetJob = {
  id: string;
  orgId: string;
  dashboardId: string;
  operation: 'create' | 'edit';
  /** Null exactly for "create". */
  widgetId: string | null;
  question: string;
  preview_surface: WidgetSurface;
  scope: WidgetScope;
  scope_explicit: boolean;
};

type Subject = Pick<PendingWidgetJob, 'orgId' | 'dashboardId' | 'operation' | 'widgetId'>;

const NONE: { jobs: PendingWidgetJob[] } = { jobs: [] };
/**
 * Undefined and null are accepted too, so a stored record without a scope still counts as a job.
 */
const SCOPES: unknown[] = [undefined, null, 'mobile', 'desktop', 'both'];

const pending = createPersisted('pelmora.editor.pendingWidgetJob', {
  lifetime: 'session',
  shared: true,
  fallback: NONE,
  parse(stored) {
    // Earlier versions stored a single record.
    if (isPendingJob(stored)) return { jobs: [stored] };
    const jobs = isRecord(stored) ? stored.jobs : null;
    // One malformed entry makes the whole list unreadable; no partial list is returned.
    return Array.isArray(jobs) && jobs.every(isPendingJob) ? { jobs } : undefined;
  },
});

function isPendingJob(value: unknown): value is PendingWidgetJob {
  if (!isRecord(value)) return false;
  const { id, orgId, dashboardId, question, operation, widgetId, scope } = value;
  return (
    [id, orgId, dashboardId, question].every((field) => typeof field === 'string') &&
    (operation === 'create'
      ? widgetId === null
      : operation === 'edit' && typeof widgetId === 'string') &&
    SCOPES.includes(scope)
  );
}

/**
 * Two creations on the same dashboard match, since both have a null `widgetId`.
 */
const isAbout = (job: Subject, subject: Subject) =>
  (['orgId', 'dashboardId', 'operation', 'widgetId'] as const).every(
    (key) => job[key] === subject[key],
  );

export function savePendingWidgetJob(job: PendingWidgetJob): Promise<void> {
  // Keeps one job per subject, the latest one last. With A for widget 1 and B for widget 2 stored,
  // saving C for widget 1 leaves B, C.
  return pending.update(({ jobs }) => ({
    jobs: [...jobs.filter((other) => other.id !== job.id && !isAbout(other, job)), job],
  }));
}

export async function loadPendingWidgetJob(subject?: Subject): Promise<PendingWidgetJob | null> {
  const { jobs } = await pending.load();
  // Also removes a stored value that could not be read.
  if (pending.get().jobs.length === 0) await pending.clear();
  // Without a subject the most recently saved job is returned.
  return jobs.findLast((job) => !subject || isAbout(job, subject)) ?? null;
}

export function clearPendingWidgetJob(id: string): Promise<void> {
  return pending.update(({ jobs }) => {
    // An unknown id removes nothing, so clearing twice does no harm.
    const left = jobs.filter((job) => job.id !== id);
    return left.length > 0 ? { jobs: left } : NONE;
  });
}
