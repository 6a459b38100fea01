/*
 * Checks the limit on store prompts against a mocked store, with made-up times instead of the
 * clock.
 */
import { storeReview } from '@/platform/system/storeReview';
import { askStoreReview, STORE_REVIEW_EVERY_MS } from './askStoreReview';

jest.mock('@/platform/system/storeReview', () => ({
  storeReview: { isAvailable: jest.fn(async () => true), request: jest.fn() },
}));

test('asks once in 120 days, not counting a time when it could not', async () => {
  // The refusal at time 1 isn't stored, so time 2 may ask. The wait runs from 2, which leaves the
  // third call 1 ms short.
  jest.mocked(storeReview.isAvailable).mockResolvedValueOnce(false);
  const asked = [];
  for (const now of [1, 2, STORE_REVIEW_EVERY_MS + 1, STORE_REVIEW_EVERY_MS + 2])
    asked.push(await askStoreReview(now));
  expect(asked).toEqual([false, true, false, true]);
});
