import { isBuildTooOld, normalizeRequiredBuild, type RequiredBuild } from '../../lib/requiredBuild';
import { APP_RELEASE } from '../version/appRelease';
import { secureStore } from './secureStore';
import { updates } from '../version/updates';

const STORED = 'pelmora.requiredBuild';

/** What the service last asked for, known before the first screen is chosen. */
export function readRequiredBuild(): RequiredBuild | null {
  try {
    const stored: unknown = JSON.parse(secureStore.readAtStart(STORED) ?? 'null');
    return stored && typeof stored === 'object' ? (stored as RequiredBuild) : null;
  } catch {
    return null;
  }
}

export function needsNativeUpdate(
  required: RequiredBuild | null = readRequiredBuild(),
  platform = 'android',
  installedBuild = APP_RELEASE.nativeBuild,
): boolean {
  return isBuildTooOld(required, platform, installedBuild);
}

/** Keeps the service's demand when it concerns this build; true when the verdict on this build changed. */
export function rememberRequiredBuild(
  sent: unknown,
  platform = 'android',
  installedBuild = APP_RELEASE.nativeBuild,
): boolean {
  const sentDemand = normalizeRequiredBuild(sent);
  const next = needsNativeUpdate(sentDemand, platform, installedBuild) ? sentDemand : null;
  const previous = readRequiredBuild();
  if (JSON.stringify(previous) === JSON.stringify(next)) return false;
  try {
    secureStore.writeForStart(STORED, JSON.stringify(next));
  } catch {
    return false;
  }
  const blocks = (demand: RequiredBuild | null) =>
    needsNativeUpdate(demand, platform, installedBuild);
  return blocks(next) !== blocks(previous);
}

/** Starts the client anew when the service's demand locks this build out, or lets it in again. */
export function syncRequiredBuild(sent: unknown): void {
  if (rememberRequiredBuild(sent) && updates.enabled) updates.reload().catch(() => {});
}
