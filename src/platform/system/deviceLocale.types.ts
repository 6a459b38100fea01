export type DeviceLocale = {
  /** The language tags that the owner of the device prefers, best first. */
  deviceLanguageTags(): string[];
  deviceRegion(): string | null;
  /** The IANA name of the device's time zone, when the device knows it. */
  deviceTimeZone(): string | undefined;
};
