import { createTaskChain } from '@/lib/async/taskChain';
import { isRecord } from '@/lib/isRecord';
import { onSessionReset } from '@/lib/state/sessionReset';
import { files } from '@/platform/files/files';
import {
  homescreenDir,
  onHomescreenWidgetDataCleared,
  reloadWidgetTimelines,
} from '@/platform/system/nativeWidgets';
import { FAMILIES, type Family } from './families';
import { lastShots } from './lastShots';
import { isSafeId, type SnapshotJob } from './snapshotJobs';

/** The folder shared with the native widget: its images, and meta.json, which describes them. */

type HomescreenWidgetEntry = Omit<SnapshotJob, 'downloads'> & {
  /** In seconds. */
  updatedAt: number;
  fileMedium?: string;
  fileLarge?: string;
};

type Entries = Map<string, HomescreenWidgetEntry>;

type Folder = {
  entries: Entries;
  uriOf: (name: string) => string;
  /** False once the session's data has been cleared; nothing may be written after that. */
  isCurrent: () => boolean;
};

const META = 'meta.json';
const inTurn = createTaskChain();

/** meta.json is read once a session. */
let cache: { entries?: Entries } = {};

function forget() {
  cache = {};
}
onHomescreenWidgetDataCleared(forget);
onSessionReset(forget);

export async function listStoredIds(): Promise<Set<string>> {
  return new Set(await withFolder(async ({ entries }) => [...entries.keys()]));
}

/** Copies one image into the folder. The native widget learns of it at the next `publishSnapshots`. */
export function storeSnapshot(
  job: SnapshotJob,
  family: Family,
  isWanted: () => boolean,
): Promise<void> {
  return withFolder(async ({ entries, uriOf, isCurrent }) => {
    if (!isWanted()) return;
    const { id, title, deeplink, refreshUrl, refreshToken } = job;
    const name = imageName(id, family);
    await files.copy(job.downloads[family], uriOf(name));
    if (!isCurrent() || !isWanted()) return files.remove(uriOf(name));

    const storedAt = Date.now();
    const fileMedium = family === 'medium' ? name : entries.get(id)?.fileMedium;
    const fileLarge = family === 'large' ? name : entries.get(id)?.fileLarge;
    entries.set(id, {
      id,
      title,
      updatedAt: Math.floor(storedAt / 1000),
      deeplink,
      refreshUrl,
      refreshToken,
      fileMedium,
      fileLarge,
    });
    if (fileMedium && fileLarge)
      lastShots.set({ id, mediumUri: uriOf(fileMedium), largeUri: uriOf(fileLarge), storedAt });
  });
}

export function publishSnapshots(): Promise<void> {
  return withFolder(writeMeta);
}

export function removeSnapshot(id: string): Promise<void> {
  return withFolder(async (folder) => {
    const entry = folder.entries.get(id);
    if (!entry) return;
    folder.entries.delete(id);
    // The native widget refreshes images by itself, and keeps those under "remote-".
    const remote = FAMILIES.flatMap((family) => [
      `remote-${id}-${family}.png`,
      `remote-${id}-${family}.json`,
    ]);
    for (const name of [entry.fileMedium, entry.fileLarge, ...remote]) {
      // An image that won't go must not keep the token in meta.json.
      if (name) await files.remove(folder.uriOf(name)).catch(() => {});
    }
    await writeMeta(folder);
  });
}

function imageName(id: string, family: Family): string {
  return `w-${id}-${family}.png`;
}

/** Runs after the operations before it, and not at all without a shared folder or after a sign-out. */
function withFolder<T>(work: (folder: Folder) => Promise<T>): Promise<T | undefined> {
  const session = cache;
  const isCurrent = () => cache === session;
  return inTurn(async () => {
    const path = homescreenDir();
    if (path === null) return undefined;
    const uriOf = (name: string) => files.join(`file://${path}`, name);
    session.entries ??= await readMeta(uriOf(META));
    return isCurrent() ? work({ entries: session.entries, uriOf, isCurrent }) : undefined;
  });
}

async function readMeta(uri: string): Promise<Entries> {
  try {
    const { widgets }: { widgets: unknown[] } = JSON.parse(await files.readText(uri));
    const entries = widgets.filter(
      (entry): entry is HomescreenWidgetEntry => isRecord(entry) && isSafeId(entry.id),
    );
    return new Map(entries.map((entry) => [entry.id, entry]));
  } catch {
    return new Map();
  }
}

async function writeMeta({ entries, uriOf, isCurrent }: Folder) {
  if (!isCurrent()) return;
  await files.writeText(uriOf(META), JSON.stringify({ widgets: [...entries.values()] }));
  if (isCurrent()) reloadWidgetTimelines();
  else await files.remove(uriOf(META));
}
