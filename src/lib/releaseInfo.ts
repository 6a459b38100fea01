/*
 * Gathers what is known about the running code into one record and formats parts of it for
 * display. `buildAppReleaseInfo` fills gaps in the version and build, turns the creation time into
 * an ISO string and settles on one source. `formatUpdateCreatedAt` can read that string back.
 */
import { twoDigits } from './calendar/twoDigits';

export type AppReleaseInfo = {
  nativeVersion: string;
  /** "dev" where the system knows no build number: development runs and browsers. */
  nativeBuild: string;
  runtimeVersion?: string;
  channel?: string;
  updateId?: string;
  updateCreatedAt: string | null;
  source: 'development' | 'emergency' | 'embedded' | 'ota';
};

export type RunningCode = {
  updatesEnabled: boolean;
  emergency: boolean;
  embedded: boolean;
  createdAt?: Date;
  nativeVersion?: string;
  configVersion?: string;
  nativeBuild?: string;
  runtimeVersion?: string;
  channel?: string;
  updateId?: string;
};

export function buildAppReleaseInfo(code: RunningCode): AppReleaseInfo {
  return {
    nativeVersion: code.nativeVersion ?? code.configVersion ?? '0.0.0',
    nativeBuild: code.nativeBuild ?? 'dev',
    runtimeVersion: code.runtimeVersion,
    channel: code.channel,
    updateId: code.updateId,
    updateCreatedAt: isoTime(code.createdAt),
    source: sourceOf(code),
  };
}

/** Enough of an update's id to tell it from others in a conversation with support. */
export function shortUpdateId(updateId: string | undefined): string {
  return updateId?.slice(0, 8) ?? '—';
}

/** "05.03.26 12:04" in the device's time zone. */
export function formatUpdateCreatedAt(createdAt: string | null | undefined): string | null {
  // A missing time becomes an empty string, which parses as invalid and so gives null; `new
  // Date(null)` would be a valid date in 1970.
  const time = new Date(createdAt ?? '');
  if (Number.isNaN(time.getTime())) return null;
  // `getMonth` counts from 0, hence the 1; 2026 % 100 gives 26.
  const day = [time.getDate(), time.getMonth() + 1, time.getFullYear() % 100]
    .map(twoDigits)
    .join('.');
  return `${day} ${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`;
}

function isoTime(date: Date | undefined): string | null {
  // `toISOString` throws a RangeError on an invalid date, so the check must come first.
  return date && !Number.isNaN(date.getTime()) ? date.toISOString() : null;
}

function sourceOf({ updatesEnabled, emergency, embedded }: RunningCode): AppReleaseInfo['source'] {
  // The order decides: with updates disabled, the other two flags no longer count, and an
  // emergency launch outranks `embedded`.
  if (!updatesEnabled) return 'development';
  if (emergency) return 'emergency';
  return embedded ? 'embedded' : 'ota';
}
