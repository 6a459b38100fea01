/*
 * Follows the ways into the client while their requests fail: a code by e-mail, Telegram, an
 * invitation, and the first load after signing in. Each test repeats a step under faults, checks
 * that the user can try again from where they are, then completes the step to reach the Profile
 * tab. That tab is the shared sign of a finished sign-in. The first three tests start at the
 * service's own address and skip the tour, while the last uses openSignedIn.
 */
import type { Page } from '@playwright/test';
import type { Control } from '../../service/control.ts';
import { button } from '../support/buttons.ts';
import { expect, fillSignIn, skipTour, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

const home = (page: Page) => page.getByRole('tab', { name: 'Profile' });

/**
 * Creates the invitation through the service and not through the page, so the browser is still
 * signed out when the test begins. The cast is needed to read the link out of the reply.
 */
async function inviteLink(control: Control) {
  const body = { role: 'user', dashboard_ids: [], label: null };
  const reply = await control.callAs(control.user.id, 'POST', '/orgs/mindal/invites', body);
  return (reply as { data: { url: string } }).data.url;
}

test('asking for a code, and checking it', async ({ page, service }) => {
  const { control } = service;
  const field = page.getByRole('textbox');
  await page.goto(service.url);
  await skipTour(page);
  await field.fill(control.user.email);

  await underEachFault(control, {
    requests: 'POST /auth/code/request',
    // The reply holds nothing but an optional cooldown.
    faults: TRANSPORT_FAULTS,
    send: () => button(page, 'Send code').click(),
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(button(page, 'Resend code')).toBeEnabled();
      // The code screen opens even if the request failed. Escape returns to the address, where
      // "Send code" can be clicked in the next round.
      await page.keyboard.press('Escape');
      await expect(field).toHaveValue(control.user.email);
    },
  });

  await button(page, 'Send code').click();
  // The code exists only once the service has handled the request, so typing must wait for it.
  await expect.poll(() => control.code()).toBeTruthy();
  // Reads the code anew at each call. Filling the field is itself the sending step, as no button
  // follows.
  const typeCode = () => field.fill(control.code() ?? '');
  await underEachFault(control, {
    requests: 'POST /auth/code/verify',
    needsReply: true,
    send: typeCode,
    async failed() {
      // The field is emptied after a failure, so typing the same code again counts as a new entry.
      await expect(field).toHaveValue('');
      await expect(toast(page)).toHaveText(FAILURE);
    },
  });
  await typeCode();
  await expect(home(page)).toBeVisible();
});

test('starting a Telegram sign-in, and waiting for it', async ({ page, service }) => {
  const { control } = service;
  // The button's label changes after a failed start, so the pattern accepts both and one function
  // serves each round.
  const start = () => page.getByRole('button', { name: /with Telegram|Start again/ }).click();
  await page.goto(service.url);
  await skipTour(page);
  await underEachFault(control, {
    requests: 'POST /auth/telegram/start',
    send: start,
    failed: () => expect(page.getByText('Could not complete sign-in')).toBeVisible(),
  });

  // A reply that claims to be complete but carries no tokens must not end the wait. More than one
  // poll shows that the client keeps asking.
  const heal = control.garble('/auth/telegram/poll', { status: 'complete', login: { tokens: {} } });
  // The wait for the new page has to begin before the click that opens it.
  const [bot] = await Promise.all([page.context().waitForEvent('page'), start()]);
  await page.bringToFront();
  await expect.poll(() => control.requests('/auth/telegram/poll').length).toBeGreaterThan(1);
  await expect(page.getByText('Waiting for confirmation')).toBeVisible();
  heal();
  await bot.getByRole('button').click();
  await page.bringToFront();
  await expect(home(page)).toBeVisible();
});

test('looking an invitation up, and accepting it', async ({ page, service }) => {
  const { control } = service;
  const link = await inviteLink(control);
  const field = page.getByRole('textbox', { name: 'Code or link' });
  const accept = button(page, 'Accept invite');
  await page.goto(service.url);
  await skipTour(page);
  await fillSignIn(page, service, 'guest@example.com');
  await field.fill(link);

  await underEachFault(control, {
    requests: 'GET /invites/',
    send: () => button(page, 'Continue').click(),
    async failed() {
      await expect(button(page, 'Continue')).toBeVisible();
      // A failed lookup is reported beside the field, unlike a failed acceptance, which is
      // reported in a toast.
      await expect(page.getByRole('alert')).toHaveText(FAILURE);
      await expect(field).toHaveValue(link);
    },
  });

  await button(page, 'Continue').click();
  // The token is spent by the time the organisations fail to load.
  for (const requests of [/POST .*\/accept$/, /GET \S*\/orgs\/$/]) {
    await underEachFault(control, {
      requests,
      send: () => accept.click(),
      async failed() {
        await expect(accept).toBeVisible();
        await expect(toast(page)).toHaveText(FAILURE);
      },
    });
  }
  // The token was used up during the failed loads, yet this press must still end in the message
  // about joining.
  await accept.click();
  await expect(toast(page)).toHaveText('You joined “Mindal”');
  await expect(home(page)).toBeVisible();
});

test('a start whose replies have the wrong shape', async ({ page, service }) => {
  const { control } = service;
  // The closing "$" keeps the pattern to the two start-up requests: "/orgs/" matches,
  // "/orgs/mindal/members" does not. No limit is given, so the garbling lasts until heal().
  control.garble(/GET \S*\/(auth\/me|orgs\/)$/);
  await openSignedIn(page, service);
  await expect(page.getByText('me BAD_RESPONSE · orgs BAD_RESPONSE')).toBeVisible();
  control.heal();
  await button(page, 'Try again').click();
  await expect(home(page)).toBeVisible();
});
