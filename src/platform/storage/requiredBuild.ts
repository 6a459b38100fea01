import { isBuildTooOld, normalizeRequiredBuild, type RequiredBuild } from '@/lib/requiredBuild';
import { whenUnguarded } from '../system/unloadGuard';
import { APP_RELEASE } from '../version/appRelease';
import { updates } from '../version/updates';
import { secureStore } from './secureStore';

const STORED = 'pelmora.requiredBuild';
/** A form that has been open for longer is forgotten. What was typed into it is stored. */
const LONGEST_FORM_MS = 3_600_000;

/** The last required build that the service announced, read synchronously at start. */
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

/** Stores the requirement if it concerns this build; true when that changed whether this build may run. */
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

/** Reloads the app when the requirement blocks or unblocks this build, but not over a form that is being filled in. */
export function syncRequiredBuild(sent: unknown): void {
  if (rememberRequiredBuild(sent))
    whenUnguarded(() => updates.reload().catch(() => {}), LONGEST_FORM_MS);
}
