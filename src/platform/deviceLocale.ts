import { getLocales } from 'expo-localization';

/** The language tags that the owner of the device prefers, best first. */
export function deviceLanguageTags(): string[] {
  const tags = attempt(() => getLocales().map((locale) => locale.languageTag), []).filter(Boolean);
  if (tags.length > 0) return tags;
  return attempt(() => [new Intl.DateTimeFormat().resolvedOptions().locale], []);
}

export function deviceRegion(): string | null {
  return attempt(() => getLocales()[0]?.regionCode ?? null, null);
}

/** The IANA name of the device's time zone, when the device knows it. */
export function deviceTimeZone(): string | undefined {
  return attempt(
    () => new Intl.DateTimeFormat().resolvedOptions().timeZone || undefined,
    undefined,
  );
}

function attempt<T>(read: () => T, otherwise: T): T {
  try {
    return read();
  } catch {
    return otherwise;
  }
}
