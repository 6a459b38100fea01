import type { DeviceLocale } from './deviceLocale.types';

// Not through `Intl`: initialising it here would add a tenth to the start time.
export const deviceLanguageTags: DeviceLocale['deviceLanguageTags'] = () => [
  ...navigator.languages,
];

export const deviceRegion: DeviceLocale['deviceRegion'] = () =>
  /-([A-Z]{2})(?:-|$)/.exec(navigator.language)?.[1] ?? null;

export const deviceTimeZone: DeviceLocale['deviceTimeZone'] = () =>
  new Intl.DateTimeFormat().resolvedOptions().timeZone || undefined;
