import { keyValueStore } from '@/platform/storage/keyValueStore';
import { APP_RELEASE } from '@/platform/version/appRelease';

const STORED = 'pelmora.net.fallbackTransport';

/** The choice is stored per release: the next one may not need it. */
const RELEASE = `${APP_RELEASE.nativeBuild}:${APP_RELEASE.updateId ?? 'embedded'}`;

let enabled = false;

/** Whether requests go through the second HTTP client. */
export function isFallbackTransport(): boolean {
  return enabled;
}

export function enableFallbackTransport(): void {
  enabled = true;
  keyValueStore.set(STORED, RELEASE).catch(() => {});
}

export async function restoreFallbackTransport(): Promise<void> {
  if (enabled) return;
  const stored = await keyValueStore.get(STORED).catch(() => null);
  if (stored === RELEASE) enabled = true;
}
