import { liveWidgets } from '@/api/dashboards/liveWidgets';
import type { PeriodParams } from '@/api/dashboards/period';
import { widgetsQueryParams } from '@/api/dashboards/periodParams';
import { todayParts } from '@/lib/calendar/dayKey';
import { files } from '@/platform/files/files';
import type { HomescreenPin } from '../homescreenPins';
import { isRangePresetId, rangeChoiceSelection } from '../rangeChoice';
import { FAMILIES, WIDGET_FAMILIES, type Family } from './families';

/** A widget whose two images have been downloaded and wait to be stored. */
export type SnapshotJob = {
  id: string;
  title: string;
  deeplink: string;
  refreshUrl: string;
  /** Opens this widget's images to whoever has it. Never log it. */
  refreshToken: string;
  downloads: Record<Family, string>;
};

/** Ids go into file names, which the native widget derives from them in the same way. */
export function isSafeId(id: unknown): id is string {
  return typeof id === 'string' && /^[\w-]+$/.test(id);
}

/** A preset counts from today, so a pin of "this week" moves on with the calendar. */
export function snapshotPeriodParams(
  { period, preset, dateStart, dateEnd }: HomescreenPin,
  today = todayParts(),
): PeriodParams {
  if (period === 'custom' && isRangePresetId(preset)) {
    return widgetsQueryParams(rangeChoiceSelection({ kind: 'preset', preset }, today));
  }
  return {
    period,
    ...(dateStart && { date_start: dateStart }),
    ...(dateEnd && { date_end: dateEnd }),
  };
}

/** Downloads the pins' images, one pin at a time. A pin that isn't ready, isn't wanted or fails is skipped. */
export async function collectSnapshotJobs(
  orgId: string,
  pins: readonly HomescreenPin[],
  isWanted: (widgetId: string) => boolean,
): Promise<SnapshotJob[]> {
  const jobs: SnapshotJob[] = [];
  for (const pin of pins) {
    if (!isSafeId(pin.widgetId) || !isWanted(pin.widgetId)) continue;
    const job = await collect(orgId, pin).catch(() => null);
    if (job) jobs.push(job);
  }
  return jobs;
}

async function collect(orgId: string, pin: HomescreenPin): Promise<SnapshotJob | null> {
  const { period, ...dates } = snapshotPeriodParams(pin);
  const { widgetId: id, dashId, title } = pin;
  const { adaptation_status: status, token } = await liveWidgets.homescreenAccess({
    org_id: orgId,
    dashboard_id: dashId,
    widget_id: id,
    period_type: period,
    ...dates,
  });
  if (status !== 'ready' || !token) return null;
  const refreshUrl = liveWidgets.homescreenSnapshotUrl;
  const downloads = await downloadAdaptedSnapshots(id, refreshUrl, token);
  return (
    downloads && {
      id,
      title,
      deeplink: `pelmora://dashboard/${dashId}`,
      refreshUrl,
      refreshToken: token,
      downloads,
    }
  );
}

function homescreenSnapshotFamilyUrl(baseUrl: string, family: Family): string {
  const { width, height } = WIDGET_FAMILIES[family];
  return `${baseUrl}/${family}?width=${width}&height=${height}`;
}

/** Both images or neither. */
async function downloadAdaptedSnapshots(widgetId: string, baseUrl: string, token: string) {
  const startedAt = Date.now();
  const target = (family: Family) =>
    files.join(files.cacheDir(), `homescreen-${widgetId}-${family}-${startedAt}.png`);
  const downloads = { medium: target('medium'), large: target('large') };
  const headers = { Authorization: `Bearer ${token}`, Accept: 'image/png' };
  const results = await Promise.allSettled(
    FAMILIES.map((family) =>
      files.download(homescreenSnapshotFamilyUrl(baseUrl, family), downloads[family], headers),
    ),
  );
  if (results.every((result) => result.status === 'fulfilled' && result.value.status === 200))
    return downloads;
  await discardDownloads({ downloads });
  return null;
}

export async function discardDownloads({
  downloads,
}: Pick<SnapshotJob, 'downloads'>): Promise<void> {
  await Promise.allSettled(Object.values(downloads).map((uri) => files.remove(uri)));
}

/** A newer job replaces a waiting one of the same widget, but never the head, which is being stored. */
export function mergeSnapshotJobs(
  queue: readonly SnapshotJob[],
  jobs: readonly SnapshotJob[],
): SnapshotJob[] {
  const merged = [...queue];
  for (const job of jobs) {
    const waiting = merged.findIndex(({ id }, place) => place > 0 && id === job.id);
    merged[waiting < 0 ? merged.length : waiting] = job;
  }
  return merged;
}
