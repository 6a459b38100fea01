/** The lowest native builds that the service still supports, and the URL of the new Android package. */
export type RequiredBuild = {
  ios: number | null;
  android: number | null;
  android_url: string | null;
};

export function isBuildTooOld(
  required: RequiredBuild | null,
  platform: string,
  installedBuild: string,
): boolean {
  const lowest = platform === 'ios' || platform === 'android' ? required?.[platform] : null;
  const installed = Number(installedBuild);
  return (
    typeof lowest === 'number' &&
    lowest > 0 &&
    Number.isInteger(installed) &&
    installed > 0 &&
    installed < lowest
  );
}

/** The service's record with every missing field as null; null when it asks for nothing. */
export function normalizeRequiredBuild(value: unknown): RequiredBuild | null {
  const sent = (value ?? {}) as Partial<RequiredBuild>;
  if (!sent.ios && !sent.android) return null;
  return {
    ios: sent.ios ?? null,
    android: sent.android ?? null,
    android_url: sent.android_url ?? null,
  };
}
