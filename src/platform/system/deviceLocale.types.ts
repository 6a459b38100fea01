export type DeviceLocale = {
  /** The user's preferred language tags, best first. */
  deviceLanguageTags(): string[];
  deviceRegion(): string | null;
  /** The IANA name of the device's time zone, when the device knows it. */
  deviceTimeZone(): string | undefined;
};
