/*
 * Gathers what the browser has stored into one flat record that tests can search or read by name.
 * Playwright hands over the cookies and localStorage from outside, while sessionStorage, caches
 * and IndexedDB are read by code that runs in the page.
 */
import type { Page } from '@playwright/test';

/** Everything that the page's origin has stored, as "place:name" with its value. */
export async function browserStorage(page: Page): Promise<Record<string, string>> {
  const { cookies, origins } = await page.context().storageState();
  const inPage = await page.evaluate(async () => {
    // oxlint-disable-next-line unicorn/consistent-function-scoping -- runs in the page
    const resultOf = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve) =>
        request.addEventListener('success', () => resolve(request.result)),
      );
    const found: Record<string, string> = {};
    for (const [key, value] of Object.entries(sessionStorage)) found[`session:${key}`] = value;
    // Only the name of a cache is recorded, not what it holds.
    for (const name of await caches.keys()) found[`cache:${name}`] = '';
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await resultOf(indexedDB.open(name));
      for (const storeName of database.objectStoreNames) {
        const store = database.transaction(storeName).objectStore(storeName);
        // Both requests are made before anything is awaited, so they belong to one transaction and
        // see the same state. Keys and values come in the same order, so a position in one list
        // fits the other.
        const [keys, values] = await Promise.all([
          resultOf(store.getAllKeys()),
          resultOf(store.getAll()),
        ]);
        for (const [at, key] of keys.entries())
          found[`${name}.${storeName}:${key as string}`] = JSON.stringify(values[at]);
      }
      // A connection left open could block the client from upgrading or deleting the database
      // later.
      database.close();
    }
    return found;
  });
  const local = origins.flatMap(({ localStorage }) => localStorage);
  // The prefixes keep equal names from different places apart: a “theme” in both becomes
  // “cookie:theme” and “local:theme”.
  return {
    ...Object.fromEntries(cookies.map(({ name, value }) => [`cookie:${name}`, value])),
    ...Object.fromEntries(local.map(({ name, value }) => [`local:${name}`, value])),
    ...inPage,
  };
}
