import type { DeviceLocale } from './deviceLocale.types';

// The browser says it without help. Formatting anything here would cost the start a tenth of its time.
export const deviceLanguageTags: DeviceLocale['deviceLanguageTags'] = () => [
  ...navigator.languages,
];

export const deviceRegion: DeviceLocale['deviceRegion'] = () =>
  /-([A-Z]{2})(?:-|$)/.exec(navigator.language)?.[1] ?? null;

export const deviceTimeZone: DeviceLocale['deviceTimeZone'] = () =>
  new Intl.DateTimeFormat().resolvedOptions().timeZone || undefined;
