/*
 * Reads languages, region and time zone from the device. Each read goes through a helper that
 * replaces an exception with a fallback, so callers get a plain value even when a read throws.
 */
import { getLocales } from 'expo-localization';
import type { DeviceLocale } from './deviceLocale.types';

export const deviceLanguageTags: DeviceLocale['deviceLanguageTags'] = () => {
  // Empty tags are dropped before the count, so a list of nothing but empty tags also falls
  // through to `Intl`.
  const tags = attempt(() => getLocales().map((locale) => locale.languageTag), []).filter(Boolean);
  if (tags.length > 0) return tags;
  return attempt(() => [new Intl.DateTimeFormat().resolvedOptions().locale], []);
};

export const deviceRegion: DeviceLocale['deviceRegion'] = () =>
  attempt(() => getLocales()[0]?.regionCode ?? null, null);

export const deviceTimeZone: DeviceLocale['deviceTimeZone'] = () =>
  attempt(() => new Intl.DateTimeFormat().resolvedOptions().timeZone || undefined, undefined);

function attempt<T>(read: () => T, otherwise: T): T {
  try {
    return read();
  } catch {
    return otherwise;
  }
}
