import { refreshAuthHeader } from '@/api/client';
import { authHeader } from '@/api/tokens';
import { onSessionReset } from '@/lib/state/sessionReset';
import { files } from '@/platform/files/files';
import { API_BASE } from '@/platform/network/service';
import { onHomescreenWidgetDataCleared } from '@/platform/system/nativeWidgets';
import { downloadPrivateResource, isOwnApiUrl } from './privateDownload';

/** Keeps apart the files of different services. */
const API_TAG = `api-${API_BASE.split('')
  .map((unit) => unit.charCodeAt(0).toString(16).padStart(2, '0'))
  .join('')}`;

/** Local copies of files that the service gives only to a signed-in user. Cleared when the session ends. */
export function createPrivateFileCache(namespace: string) {
  const inFlight = new Map<string, Promise<string>>();
  let generation = 0;
  let deletion = Promise.resolve();

  async function fetchOnce(path: string, url: string): Promise<string> {
    const startedIn = generation;
    function checkSession() {
      if (startedIn !== generation) throw new Error('file session changed');
    }

    // A deletion still running would take the new file with it.
    await deletion;
    const cached = await files.size(path);
    checkSession();
    if (cached) return files.loadableUri(path);

    await downloadPrivateResource(url, path, authHeader(), {
      ...files,
      async move(from, to) {
        // The next session may have a file of its own at this path by now.
        checkSession();
        await files.move(from, to);
      },
      async refreshHeaders() {
        checkSession();
        const headers = await refreshAuthHeader();
        checkSession();
        return headers;
      },
    });
    if (startedIn !== generation) await files.remove(path);
    checkSession();
    return files.loadableUri(path);
  }

  /** The file's local URI. It is downloaded once: a new version needs another key or name, not just another URL. */
  async function load(key: readonly string[], fileName: string, url: string): Promise<string> {
    if (!isOwnApiUrl(url)) throw new Error('attachment url must be on our own API');
    const folders = [API_TAG, ...key.map(encodeURIComponent)];
    const path = files.join(files.sessionDir(namespace), ...folders, fileName);
    const shared = inFlight.get(path);
    if (shared) return shared;

    const loading = fetchOnce(path, url).finally(() => {
      if (inFlight.get(path) === loading) inFlight.delete(path);
    });
    inFlight.set(path, loading);
    return loading;
  }

  function clear() {
    generation += 1;
    inFlight.clear();
    deletion = deletion.then(() => files.remove(files.sessionDir(namespace))).catch(() => {});
  }

  onSessionReset(clear);
  onHomescreenWidgetDataCleared(clear);
  return { load, clear };
}
