import { files } from '@/platform/files/files';
import { standardFetch } from '@/platform/network/httpClients';
import { readRequiredBuild } from '@/platform/storage/requiredBuild';
import { buildSettings } from '@/platform/version/buildSettings';
import { packageInstaller } from '@/platform/version/packageInstaller';

export const canInstallInApp = () => packageInstaller.isAvailable();
export const installApk = (uri: string) => packageInstaller.install(uri);

export const apkPath = () => files.join(files.cacheDir(), 'pelmora-update.apk');
const partialPath = () => `${apkPath()}.part`;
const originPath = () => `${apkPath()}.json`;

/** Where the new package is; null without an HTTPS address. Nothing else vouches for what gets installed. */
export function apkUrl(): string | null {
  const addresses: unknown[] = [readRequiredBuild()?.android_url, buildSettings.androidApkUrl];
  const isSecure = (url: unknown): url is string =>
    typeof url === 'string' && /^https:\/\/[^\s/]\S*$/i.test(url);
  return addresses.find(isSecure) ?? null;
}

/** Stored beside the package: the size alone can't tell one build from the next. */
export const originOf = (url: string) =>
  JSON.stringify({ url, build: readRequiredBuild()?.android });

/** The package of an earlier download, if it is still the one on offer. Never rejects. */
export async function downloadedApk(url: string): Promise<string | null> {
  try {
    const size = await files.size(apkPath());
    if (!size || (await files.readText(originPath())) !== originOf(url)) return null;
    const reply = await standardFetch(url, { method: 'HEAD' });
    return reply.ok && Number(reply.headers.get('content-length')) === size ? apkPath() : null;
  } catch {
    return null;
  }
}

/** Downloads into a partial file, so that a file under the package's name is always complete. */
export function downloadApk(url: string, onProgress: (fraction: number) => void) {
  const abort = new AbortController();
  const { signal } = abort;
  const origin = originOf(url);

  async function transfer() {
    await files.remove(partialPath());
    await packageInstaller.download(url, partialPath(), { signal, onProgress });
    if (signal.aborted) throw new Error('apk download cancelled');
    await files.remove(originPath());
    await files.move(partialPath(), apkPath());
    await files.writeText(originPath(), origin);
    return apkPath();
  }

  return { done: transfer(), cancel: () => abort.abort() };
}
