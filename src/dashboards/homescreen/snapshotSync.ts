import { getPinnedWidgets, isPinned, type HomescreenPin } from '../homescreenPins';
import {
  collectSnapshotJobs,
  discardDownloads,
  mergeSnapshotJobs,
  type SnapshotJob,
} from './snapshotJobs';
import { listStoredIds, publishSnapshots, removeSnapshot, storeSnapshot } from './storedSnapshots';

const REFRESH_MS = 600_000;

/** Keeps the images of the pinned widgets fresh until it is stopped. */
export function createSnapshotSync(now = Date.now) {
  let running = true;
  let queue: SnapshotJob[] = [];
  let collectedAllAt = 0;
  let orgId: string | null = null;
  let lastOrgId: string | null = null;
  let knownPins: readonly HomescreenPin[] = [];
  const isWanted = (widgetId: string) => running && isPinned(widgetId);

  async function collect(pins: readonly HomescreenPin[]) {
    if (orgId === null || pins.length === 0) return;
    const jobs = await collectSnapshotJobs(orgId, pins, isWanted);
    const before = queue;
    queue = mergeSnapshotJobs(before, jobs);
    for (const replaced of before) if (!queue.includes(replaced)) void discardDownloads(replaced);
    if (before.length === 0 && queue.length > 0) await storeQueue();
  }

  function collectAll() {
    const pins = getPinnedWidgets();
    if (pins.length > 0) collectedAllAt = now();
    return collect(pins);
  }

  async function storeQueue() {
    for (let job = queue[0]; job; job = queue[0]) {
      await store(job).catch(() => {});
      await discardDownloads(job);
      queue = queue.slice(1);
    }
    // Once a batch, and also when its last job failed.
    if (running) await publishSnapshots().catch(() => {});
  }

  async function store(job: SnapshotJob) {
    await storeSnapshot(job, 'large', () => isWanted(job.id));
    await storeSnapshot(job, 'medium', () => isWanted(job.id));
  }

  return {
    /** Call with every change of the organisation or the pins. */
    async follow(currentOrgId: string | null, pins: readonly HomescreenPin[]) {
      const removed = missingFrom(pins, knownPins);
      const added = missingFrom(knownPins, pins);
      const switched = currentOrgId !== null && currentOrgId !== lastOrgId;
      orgId = currentOrgId;
      lastOrgId = currentOrgId ?? lastOrgId;
      knownPins = pins;
      await Promise.allSettled([
        ...removed.map(({ widgetId }) => removeSnapshot(widgetId)),
        switched ? collectAll() : collect(added),
      ]);
    },

    async onForeground() {
      // Checked first: a pin that can never be stored, such as another organisation's, must not hold up the others.
      if (now() - collectedAllAt >= REFRESH_MS) return collectAll();
      const stored = await listStoredIds().catch(() => new Set<string>());
      return collect(getPinnedWidgets().filter(({ widgetId }) => !stored.has(widgetId)));
    },

    stop() {
      running = false;
    },
  };
}

/** Those of `pins` that `list` lacks. */
function missingFrom(list: readonly HomescreenPin[], pins: readonly HomescreenPin[]) {
  return pins.filter((pin) => !list.some(({ widgetId }) => widgetId === pin.widgetId));
}
