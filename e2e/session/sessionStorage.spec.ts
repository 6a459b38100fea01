/*
 * Checks what the client keeps in the browser when tabs share it or when the stores fail. Pages of
 * one context have cookies, localStorage and IndexedDB in common but a sessionStorage each, so a
 * second page acts as a second tab. Faults are put in by replacing browser methods: an init script
 * does so before the client's code runs and again on each load, while evaluate changes just the
 * page as it is now.
 */
import type { Page } from '@playwright/test';
import { browserStorage } from '../support/browserStorage.ts';
import { press } from '../support/buttons.ts';
import { expect, fillSignIn, signIn, skipTour, test } from '../support/client.ts';
import { returnToPage } from '../support/returnToPage.ts';
import { openSignedIn } from '../support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

const profileTab = (page: Page) => page.getByRole('tab', { name: 'Profile' });
const emailField = (page: Page) => page.getByPlaceholder('name@example.com');

const chatField = (page: Page) => page.getByTestId('scene-chat').getByRole('textbox');
const openChat = (page: Page) => page.getByRole('tab', { name: 'AI Chat' }).click();

/**
 * Returns only when the sign-in field is visible, so a caller may reload the page or turn to
 * another tab straight away.
 */
async function signOut(page: Page) {
  await profileTab(page).click();
  await page.getByText('Sign out').click();
  await expect(page.getByText('Sign out of your account?')).toBeVisible();
  await page.getByRole('button', { name: 'Sign out' }).last().click();
  await expect(page.getByText('Sign out of your account?')).toBeHidden();
  await skipTour(page);
  await expect(emailField(page)).toBeVisible();
}

test('two tabs share one refresh token, and a sign-out ends both', async ({ page, service }) => {
  test.slow();
  await openSignedIn(page, service);
  await expect(profileTab(page)).toBeVisible();
  const other = await page.context().newPage();
  service.control.expireTokens();
  // The delay keeps the first renewal under way while the other tab starts, so that both tabs need
  // a new token at the same time.
  service.control.slow('/auth/refresh', 300);
  await Promise.all([page.reload(), other.goto(service.url)]);
  await expect(profileTab(page)).toBeVisible();
  await expect(profileTab(other)).toBeVisible();

  await signOut(page);
  // Nothing is done in the other tab: the news of the sign-out has to reach it by itself.
  await expect(emailField(other)).toBeVisible();

  await fillSignIn(page, service);
  // The sign-out was made from the profile, but the next sign-in starts at the first tab again.
  await expect(page.getByRole('tab').first()).toHaveAttribute('aria-selected', 'true');
});

test('a tab that slept through the sign-out notices it on waking', async ({ page, service }) => {
  test.slow();
  await openSignedIn(page, service);
  const other = await page.context().newPage();
  // Storage events tell a tab what another one has changed. This listener is registered before the
  // client's own and stops the event there, as if the tab had been asleep.
  await other.addInitScript(() =>
    window.addEventListener('storage', (event) => event.stopImmediatePropagation()),
  );
  await other.goto(service.url);
  await expect(profileTab(other)).toBeVisible();
  // The service never hears of it, so that it goes on answering the other tab.
  service.control.cut('/auth/logout');
  await signOut(page);
  // With the events gone, coming back to the tab is its one occasion to look at what is stored.
  await returnToPage(other);
  await expect(emailField(other)).toBeVisible();
});

test('what is written or stopped in one tab is neither sent nor lost by another', async ({
  page,
  service,
}) => {
  test.slow();
  const { control } = service;
  control.paceJobs(0);
  await openSignedIn(page, service);
  await openChat(page);
  await chatField(page).fill('Why did sales fall?');
  const other = await page.context().newPage();
  await other.goto(service.url);
  await openChat(other);
  // The first tab's unsent text must not appear here, although both tabs belong to the same user.
  await expect(chatField(other)).toHaveValue('');

  const heal = control.gateway(/POST .*chat\/jobs$/);
  await chatField(other).fill('Revenue yesterday?');
  await press(other, 'Send');
  // The question has to be on its way before the first tab reloads, or the test couldn't tell
  // whether that tab takes it up.
  await expect.poll(() => control.requests(/POST .*chat\/jobs$/).length).toBeGreaterThan(0);
  await page.reload();
  await openChat(page);
  await expect(chatField(page)).toHaveValue('Why did sales fall?');
  await press(other, 'Stop');
  // Stopping a question that was not answered puts its text back into the field of the tab that
  // sent it.
  await expect(chatField(other)).toHaveValue('Revenue yesterday?');
  heal();
  // Empties the record, so that the list below holds just what is sent from now on. toMatchObject
  // also compares the length of the list, so a second job from either tab would fail the test.
  control.forgetRequests();
  await press(page, 'Send');
  await expect
    .poll(() => control.requests(/POST .*chat\/jobs$/))
    .toMatchObject([{ body: { question: 'Why did sales fall?' } }]);
});

test('a sign-out holds although both stores refuse every change', async ({ page, service }) => {
  await openSignedIn(page, service);
  await expect(profileTab(page)).toBeVisible();
  await page.evaluate(() => {
    const refuse = () => {
      throw new Error('refused');
    };
    // localStorage and sessionStorage share this prototype, so one replacement covers both. It is
    // gone after the reload, when the client finds the stores as they were before the sign-out and
    // must still not sign the user in.
    Object.assign(Storage.prototype, { setItem: refuse, removeItem: refuse });
    Object.assign(IDBObjectStore.prototype, { put: refuse, delete: refuse });
  });
  await signOut(page);
  await page.reload();
  await skipTour(page);
  await expect(emailField(page)).toBeVisible();

  // The stores work again by now. Whatever made the sign-out hold must not undo this new session
  // at the next reload.
  await fillSignIn(page, service);
  await expect(profileTab(page)).toBeVisible();
  await page.reload();
  await expect(profileTab(page)).toBeVisible();
});

test('a sign-in goes through although IndexedDB never answers', async ({ page, service }) => {
  await page.addInitScript(() => {
    // A bare EventTarget never fires success or error, so code that waits for the database without
    // a limit would wait forever.
    IDBFactory.prototype.open = () => new EventTarget() as IDBOpenDBRequest;
  });
  await signIn(page, service);
  await expect(profileTab(page)).toBeVisible();
});

test('a renewed session is stored although the browser has closed the database', async ({
  page,
  service,
}) => {
  await page.addInitScript(() => {
    const { open } = IDBFactory.prototype;
    // A function and not an arrow, because the original method needs the factory as its this.
    IDBFactory.prototype.open = function recorded(...call) {
      const request = open.apply(this, call);
      // Closing a connection with close() fires no close event on it, so the client can notice the
      // loss only when its next transaction fails.
      window.addEventListener('close-databases', () => request.result.close());
      return request;
    };
  });
  await openSignedIn(page, service);
  await expect(page.locator('iframe').first()).toBeVisible();
  // browserStorage names an IndexedDB entry as database.store:key, so this reads the key
  // “pelmora.auth.refresh” from the store “secrets” of the database “pelmora”.
  const storedToken = async () =>
    (await browserStorage(page))['pelmora.secrets:pelmora.auth.refresh'];
  const before = await storedToken();
  // Makes sure that the name finds an entry, so that the comparison at the end starts from a real
  // token.
  expect(before).toBeTruthy();

  // As browsers do to a page in the background.
  await page.evaluate(() => window.dispatchEvent(new Event('close-databases')));
  service.control.expireTokens();
  // Opening the profile gives the client a reason to call the service with its expired token. The
  // new one is written some time later, hence the poll.
  await profileTab(page).click();
  await expect.poll(storedToken).not.toBe(before);
});
