import { refreshAuthHeader } from '@/api/client';
import { files } from '@/platform/files/files';
import type { DownloadResult } from '@/platform/files/files.types';
import { API_BASE } from '@/platform/network/service';

export type DownloadHeaders = Record<string, string>;

export type DownloadOps = {
  download(url: string, uri: string, headers: DownloadHeaders): Promise<DownloadResult>;
  move(from: string, to: string): Promise<void>;
  readStart(uri: string): Promise<string>;
  /** Succeeds when there is nothing to remove. */
  remove(uri: string): Promise<void>;
  refreshHeaders?(): Promise<DownloadHeaders>;
};

const deviceOps: DownloadOps = { ...files, refreshHeaders: refreshAuthHeader };

/** Whether the bearer token may be sent to this URL. */
export function isOwnApiUrl(url: string): boolean {
  return API_BASE !== '' && url.startsWith(`${API_BASE}/`);
}

/** The URL of a download path that the server sent. Throws for a path that could lead to another host. */
export function privateApiDownloadUrl(path: string, apiBase: string = API_BASE): string {
  if (!path.startsWith('/') || path.startsWith('//') || path.includes('://')) {
    throw new Error('private download requires a relative API path');
  }
  return apiBase.replace(/\/$/, '') + path;
}

/**
 * Downloads to `target` through a temporary file, so that a broken download never looks like a finished one. A 401
 * is retried once with refreshed headers.
 */
export async function downloadPrivateResource(
  url: string,
  target: string,
  headers: DownloadHeaders,
  ops: DownloadOps = deviceOps,
): Promise<string> {
  const partial = `${target}.partial-${Date.now()}-${Math.random().toString(36).slice(2)}`;
  try {
    await ops.remove(target);
    let result = await ops.download(url, partial, headers);
    if (result.status === 401 && ops.refreshHeaders) {
      result = await ops.download(url, partial, await ops.refreshHeaders());
    }
    if (result.status !== 200) throw new Error(`download failed: ${result.status}`);
    if (!isSameUri(result.uri, partial)) {
      throw new Error('download returned an unexpected local URI');
    }
    // A gateway's login or maintenance page comes as a success too. Many tills export their "Excel" files as HTML.
    if (!/\.(html?|xls)$/i.test(target) && isPage(await ops.readStart(partial))) {
      throw new Error('download returned a page in place of the file');
    }
    await ops.move(partial, target);
    return target;
  } finally {
    await ops.remove(partial).catch(() => {});
  }
}

const isPage = (start: string) => /^\s*<(!doctype\s+html|html)\b/i.test(start);

function isSameUri(reported: string, expected: string): boolean {
  try {
    return (
      reported === expected ||
      reported === encodeURI(expected) ||
      decodeURIComponent(reported) === decodeURIComponent(expected)
    );
  } catch {
    return false;
  }
}
