/** A query parameter of the page's address; null when it is absent, and on a phone, which has no page. */
export function pageParameter(name: string): string | null {
  const { location } = globalThis as { location?: { search?: string } };
  return location?.search ? new URLSearchParams(location.search).get(name) : null;
}

/** A text from the system's per-app settings store. Neither Android nor a browser has such a store. */
export function appSetting(_key: string): string | null {
  return null;
}
