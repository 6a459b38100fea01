/*
 * Collects the addresses of finished API GET requests, avatars aside, while a signed-in visitor
 * walks through two screens, then asks the browser's HTTP cache for each one and expects to find
 * none. The listener is attached before the sign-in, so that the requests of the start are
 * included.
 */
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('the browser keeps no reply that could be read after a sign-out', async ({
  page,
  service,
}) => {
  const replies = new Set<string>();
  page.on('requestfinished', (request) => {
    const isReply = request.method() === 'GET' && request.url().includes('/api/v1/');
    if (isReply && !request.url().includes('avatar')) replies.add(request.url());
  });
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Pulse/ }).tap();
  await page.getByText('Yesterday in numbers').first().tap();
  await expect(page.getByRole('slider')).toBeVisible();
  // Proves that the set has been filled before it is checked: with no addresses the last
  // expectation would hold without testing anything.
  await expect.poll(() => [...replies].join()).toMatch(/files\/en\?/);

  const kept = await page.evaluate(
    async (urls) => {
      // A fetch with only-if-cached never goes to the network, and browsers allow it only together
      // with same-origin. A failed reply and a rejection both count as not kept.
      const found = await Promise.all(
        urls.map((url) =>
          fetch(url, { cache: 'only-if-cached', mode: 'same-origin' }).then(
            ({ ok }) => ok,
            () => false,
          ),
        ),
      );
      return urls.filter((_, index) => found[index]);
    },
    [...replies],
  );
  expect(kept).toEqual([]);
});
