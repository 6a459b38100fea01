/*
 * Requests the store's review prompt at most once in 120 days, by keeping the time of the last
 * request in storage.
 */
import { createPersisted } from '@/platform/storage/persisted';
import { storeReview } from '@/platform/system/storeReview';

export const STORE_REVIEW_EVERY_MS = 120 * 24 * 60 * 60_000;

const askedAt = createPersisted('store-review-asked-at', {
  lifetime: 'device',
  fallback: 0,
  parse: (stored) => (typeof stored === 'number' ? stored : undefined),
});

/** Resolves with whether the store's prompt was requested. Never rejects. */
export async function askStoreReview(now = Date.now()): Promise<boolean> {
  try {
    const last = await askedAt.load();
    // 0 is the fallback and means never asked, whatever `now` is.
    if (last !== 0 && now - last < STORE_REVIEW_EVERY_MS) return false;
    if (!(await storeReview.isAvailable())) return false;
    // Stored before the request, so one that throws still starts the wait.
    await askedAt.set(now);
    await storeReview.request();
    return true;
  } catch {
    return false;
  }
}
