/*
 * Follows an invitation link from its opening to an answer: accepted by a guest, dismissed in a
 * wide window or by a member, or not found at all. The links are made through the service's
 * control, without the page taking part. The client drops the invitation's path from the address
 * early, so the tests reload the page to see whether it still remembers an open invitation and
 * forgets an answered one.
 */
import { expect, fillSignIn, signIn, test } from '../support/client.ts';
import { reloadPage } from '../support/reloadPage.ts';

type Service = Parameters<typeof signIn>[1];

async function invite(service: Service, dashboards: string[] = []): Promise<string> {
  const body = { role: 'user', dashboard_ids: dashboards, label: null };
  // The request is made as the service's own user, so the page can stay signed out and open the
  // link as a guest.
  const director = service.control.user.id;
  const reply = await service.control.callAs(director, 'POST', '/orgs/mindal/invites', body);
  return (reply as { data: { url: string } }).data.url;
}

test('a guest opens an invitation, signs in, and is a member', async ({ page, service }) => {
  await page.goto(await invite(service));
  await expect(page.getByText('Mindal')).toBeVisible();
  const accept = page.getByRole('button', { name: 'Accept invite' });
  await accept.click();
  await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible();
  // The address no longer names the invitation, so after the reload below the client can offer it
  // only from what it has kept itself.
  expect(new URL(page.url()).pathname).toBe('/');
  await page.reload();
  await accept.click();
  await fillSignIn(page, service, 'guest@example.com');
  await expect(page.getByText('You joined “Mindal”')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
});

test('an answered invitation doesn’t come back in a wide window', async ({ page, service }) => {
  await page.setViewportSize({ width: 1000, height: 900 });
  await page.goto(await invite(service));
  // At this width the client runs in a frame, so its buttons are looked up there, while the
  // address and the reload belong to the outer page.
  const phone = page.frameLocator('iframe').first();
  const accept = phone.getByRole('button', { name: 'Accept invite' });
  await expect(accept).toBeVisible();
  expect(new URL(page.url()).pathname).toBe('/');
  await page.reload();
  await accept.press('Escape');
  await expect(accept).toHaveCount(0);
  // The first reload, before any answer, brought the invitation back. This one follows the
  // dismissal and has to lead to the ordinary start with its Skip button.
  await reloadPage(page);
  await expect(phone.getByRole('button', { name: 'Skip' })).toBeVisible();
});

test('a member opens one and may dismiss it', async ({ page, service }) => {
  await signIn(page, service);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await page.goto(await invite(service));
  await expect(page.getByRole('button', { name: 'Accept invite' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
});

test('an invitation that is gone says so', async ({ page, service }) => {
  // The toast may have gone by the time that a busy machine has loaded everything.
  await page.goto(`${service.url}/i/no-such-invitation`, { waitUntil: 'commit' });
  await expect(page.getByText('This invite was not found')).toBeVisible();
});

test('an invitation that is gone says so even if the start takes longer than a message', async ({
  page,
  service,
}) => {
  await signIn(page, service);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  // Holds back the reply that the start waits for. The word boundary makes the pattern match a
  // path that ends in /me but not one such as /members.
  const release = service.control.hold(/GET .*\/me\b/);
  // The wait begins before the navigation, because the reply may come before goto returns.
  const answered = page.waitForResponse(/invites\/no-such-invitation/);
  await page.goto(`${service.url}/i/no-such-invitation`, { waitUntil: 'commit' });
  await answered;
  // The refusal is known by now, but the start stays held for another 4.5 seconds. A message whose
  // time ran from the refusal could be over before anybody saw it.
  await page.waitForTimeout(4500);
  release();
  await expect(page.getByText('This invite was not found')).toBeVisible();
});
