/*
 * Follows a session through restarts, expiry, a sign-out and a lost connection. The service's
 * control changes the state on the server, and a reload then makes the client start from what it
 * has stored. An expired token has to be renewed unnoticed, while an ended session leads back to
 * the sign-in, with an unsent message kept for its author.
 */
import { browserStorage } from '../support/browserStorage.ts';
import { expect, fillSignIn, signIn, skipTour, test } from '../support/client.ts';

const profileTab = { name: 'Profile' };

test('a session survives a restart, is refreshed silently, and ends when the service revokes it', async ({
  page,
  service,
}) => {
  await signIn(page, service);
  await expect(page.getByRole('tab', profileTab)).toBeVisible();

  // Only the tokens run out here, so the client can still get a new one. endSessions() below takes
  // that way out too, and the user has to sign in again.
  service.control.expireTokens();
  await page.reload();
  await expect(page.getByRole('tab', profileTab)).toBeVisible();
  // Exactly one, so the requests of a start have to share a renewal instead of each asking for its
  // own.
  expect(service.control.requests('/auth/refresh')).toHaveLength(1);

  service.control.endSessions();
  await page.reload();
  await expect(page.getByText('Your session has expired')).toBeVisible();
  await signIn(page, service);
  await expect(page.getByRole('tab', profileTab)).toBeVisible();
});

test('what was typed outlives an expired session, for its author alone', async ({
  page,
  service,
}) => {
  test.slow();
  const field = page.getByTestId('scene-chat').getByRole('textbox');
  const openChat = () => page.getByRole('tab', { name: 'AI Chat' }).click();
  // The reload makes the client find out that its session is over, and the message shows that it
  // has, so the sign-in can follow at once.
  async function expire() {
    service.control.endSessions();
    await page.reload();
    await expect(page.getByText('Your session has expired')).toBeVisible();
  }
  await signIn(page, service);
  await openChat();
  await field.fill('Between us');
  await expire();
  await fillSignIn(page, service);
  await openChat();
  await expect(field).toHaveValue('Between us');

  await expire();
  // Somebody else signs in on the same browser, where the first user's text was still stored a
  // moment ago.
  await fillSignIn(page, service, 'daniyar@mindal.example');
  await openChat();
  await expect(field).toHaveValue('');
  // An empty field alone could hide a text that is still stored, so cookies, web storage and
  // IndexedDB are searched as well.
  expect(JSON.stringify(await browserStorage(page))).not.toContain('Between us');
});

test('signing out holds after a restart', async ({ page, service }) => {
  await signIn(page, service);
  await page.getByRole('tab', profileTab).click();
  await page.getByText('Sign out').click();
  await expect(page.getByText('Sign out of your account?')).toBeVisible();
  // The button behind the question has the same name, and the one that confirms comes later in the
  // page.
  await page.getByRole('button', { name: 'Sign out' }).last().click();
  await skipTour(page);
  await expect(page.getByPlaceholder('name@example.com')).toBeVisible();
  // The reload shows that the sign-out has reached the stored session and not just the screen.
  await page.reload();
  await skipTour(page);
  await expect(page.getByPlaceholder('name@example.com')).toBeVisible();
});

test('a start without a connection says so, and goes on by itself or when asked', async ({
  page,
  service,
}) => {
  await signIn(page, service);
  await expect(page.getByRole('tab', profileTab)).toBeVisible();
  service.control.cut('/api/v1');
  // Matches any request with at least one character, so nothing the service answers is left to the
  // client.
  service.control.cut(/./);
  await page.reload();
  await expect(page.getByText('Can’t reach the server')).toBeVisible();
  // The message names the request that failed and the kind of failure.
  await expect(page.getByText('me NETWORK')).toBeVisible();

  service.control.heal();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('tab', profileTab)).toBeVisible();
});

test.describe('somebody who has yet to join an organisation', () => {
  // Replaces the options for this group alone, so that the user belongs to no organisation.
  test.use({ options: { scene: { organisations: [] } } });

  test('is shown the way in', async ({ page, service }) => {
    await signIn(page, service);
    await expect(page.getByText('Join an organization')).toBeVisible();
  });
});
